using ServerData;

namespace Server;

/// <summary>How far a player is with a quest.</summary>
public sealed class QuestTask
{
    public int Id { get; set; }

    /// <summary>Names a quest of the hero pass; null for others.</summary>
    public string? StringId { get; set; }

    public int Done { get; set; }
    public bool IsClaimed { get; set; }
    public bool IsVideoClaimed { get; set; }

    /// <summary>Stops at the goal.</summary>
    /// <returns>Whether this has reached the goal.</returns>
    public bool Add(int count, int goal)
    {
        var wasComplete = Done >= goal;
        Done = Math.Min(Done + count, goal);
        return !wasComplete && Done >= goal;
    }

    public void Claim(int goal, bool byVideo)
    {
        Refusal.Unless(Done >= goal && !(byVideo ? IsVideoClaimed : IsClaimed));
        if (byVideo)
            IsVideoClaimed = true;
        else
            IsClaimed = true;
    }

    public CTaskTransportData ToRecord() => new(Id, Done, IsClaimed, IsVideoClaimed, StringId);
}
