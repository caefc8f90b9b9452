/*
 * Turns the authored effect id into the number its pool uses.
 */
using Engine;

namespace Client;

public sealed class CVisualEffectPoolId : CQrPoolIdBase<EVisualEffectId>
{
    [Authored] private EVisualEffectId id;

    public override int GetId() => (int)id;
}
