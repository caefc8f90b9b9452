/*
 * Finds the handler for a request by its exact type, after checking the game version and developer
 * rights, and turns refusals and most faults into an error answer.
 */
using ServerData;
using VornEngine;

namespace Server;

/// <summary>Finds who answers a request.</summary>
internal sealed class Handlers(ServerOptions options, Accounts accounts)
{
    /// <summary>
    /// One instance of each handler serves all requests, so handlers must keep no state of a single
    /// request. Each needs a constructor without parameters, and two for the same request type
    /// would throw here.
    /// </summary>
    private static readonly Dictionary<Type, IHandler> ByRequest = typeof(Handlers).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(IHandler)) && !type.IsAbstract)
        .Select(type => (IHandler)Activator.CreateInstance(type)!)
        .ToDictionary(handler => handler.RequestType);

    private readonly long startTime = Moment.Now(options).Seconds;

    public CHitResponseBase Answer(CHitRequestBase request)
    {
        // Without a configured version, every game version is let in.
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
