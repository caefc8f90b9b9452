using ServerData;

namespace Server;

internal static class Failure
{
    /// <summary>Answers a request that is not handled. Every answer has the number after that of its request.</summary>
    public static CHitResponseBase Fail(this CHitRequestBase request, EErrorState error) => new(request.HitId + 1, error);
}
