/*
 * Hands the authored EAgentId to the pool id base class as its plain int.
 */
using Engine;

namespace Client;

public sealed class CAgentPoolId : CQrPoolIdBase<EAgentId>
{
    [Authored] private EAgentId id;

    public override int GetId() => (int)id;
}
