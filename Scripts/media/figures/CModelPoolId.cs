/*
 * Hands the authored ECharacterId to the pool id base class as its plain int.
 */
using Engine;

namespace Client;

public sealed class CModelPoolId : CQrPoolIdBase<ECharacterId>
{
    [Authored] private ECharacterId id;

    public override int GetId() => (int)id;
}
