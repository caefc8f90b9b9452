using Engine;

namespace Client;

/// <summary>The formation of one side.</summary>
public sealed class CGroupLayout : CLayout
{
    /// <summary>In the order of the party's places.</summary>
    [Authored] private CCombatPosition[] positions = [];

    public CCombatPosition[] Positions => positions;

    public override CWaypoint GetMovePosition(int index) => positions[index].CharacterPosition;

    /// <param name="teleport">Whether the fighters are there at once or still have to walk.</param>
    public void SetAgents(CGameAgent?[] agents, bool teleport)
    {
        for (var i = 0; i < agents.Length; i++)
        {
            if (agents[i] is not { } agent)
                continue;

            agent.SetPosition(positions[i], setNewOriginal: true);
            if (teleport)
            {
                agent.Transform.Position = positions[i].CharacterPosition.Position;
                agent.Transform.Rotation = positions[i].CharacterPosition.Rotation;
            }
        }
    }
}
