using ServerData;

namespace Server;

/// <summary>The play time comes with every request. This one carries nothing else.</summary>
internal sealed class FollowPlayTime : PlayerHandler<CTodayPlayTimeHitRequest>
{
    protected override CHitResponseBase Answer(CTodayPlayTimeHitRequest request, Player player) => new CPlayTimeHitResponse();
}
