namespace ServerData;

/// <summary>Names what the server answers to a request, so that nobody can wait for something else.</summary>
public interface IAnsweredBy<TResponse> where TResponse : CHitResponseBase;
