using ServerData;
using VornEngine;

namespace Server;

/// <summary>Answers one kind of request. Each kind has a class of its own, which is found by the type of the request.</summary>
internal abstract class Handler<TRequest> : IHandler where TRequest : CHitRequestBase
{
    public Type RequestType => typeof(TRequest);

    public CHitResponseBase Answer(CHitRequestBase request, Accounts accounts) => Answer((TRequest)request, accounts);

    protected abstract CHitResponseBase Answer(TRequest request, Accounts accounts);
}

/// <summary>Answers a request of a player who is connected. What it changes is stored before the answer goes out.</summary>
internal abstract class PlayerHandler<TRequest> : Handler<TRequest> where TRequest : CHitRequestTokenBased
{
    protected sealed override CHitResponseBase Answer(TRequest request, Accounts accounts)
    {
        if (accounts.FindConnected(request.CommunicationToken) is not { } player)
            return request.Fail(EErrorState.InvalidCommunicationToken);

        player.PlayTime.Follow(request.TodayPlayTime);
        var response = Answer(request, player);
        accounts.Save(player);
        return response;
    }

    /// <summary>Throws a <see cref="Refusal"/> for what the rules do not allow. Then nothing is stored.</summary>
    protected abstract CHitResponseBase Answer(TRequest request, Player player);
}

internal interface IHandler
{
    Type RequestType { get; }

    CHitResponseBase Answer(CHitRequestBase request, Accounts accounts);
}

/// <summary>For requests that only a server for developers knows.</summary>
internal interface IDeveloperHandler : IHandler;

/// <summary>Finds who answers a request.</summary>
internal sealed class Handlers(ServerOptions options, Accounts accounts)
{
    private static readonly Dictionary<Type, IHandler> ByRequest = typeof(Handlers).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(IHandler)) && !type.IsAbstract)
        .Select(type => (IHandler)Activator.CreateInstance(type)!)
        .ToDictionary(handler => handler.RequestType);

    private readonly long startTime = Moment.Now(options).Seconds;

    public CHitResponseBase Answer(CHitRequestBase request)
    {
        if (options.GameVersion is { } version && request.GameVersion != version)
            return new CHitBadGameVersionResponse(startTime, Moment.Now(options).Seconds);
        if (!ByRequest.TryGetValue(request.GetType(), out var handler) || (handler is IDeveloperHandler && !options.IsDeveloper))
            return request.Fail(EErrorState.ParseUnkownHitName);

        try
        {
            return handler.Answer(request, accounts);
        }
        catch (Refusal refusal)
        {
            CDebug.LogWarning($"{request.HitId} is refused. {refusal.Message}", logStacktrace: false);
        }
        catch (Exception fault) when (fault is not Microsoft.Data.Sqlite.SqliteException)
        {
            CDebug.LogError(fault);
        }
        return request.Fail(EErrorState.InternalHitError);
    }
}
