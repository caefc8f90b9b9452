using ServerData;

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

        player.AskedAt = request.ClientLocalTime;
        player.PlayTime.Follow(request.TodayPlayTime, request.ClientTime);
        player.Shop.NoticeRunningGame();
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
