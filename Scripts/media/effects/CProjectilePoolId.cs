/*
 * Turns the authored projectile id into the number its pool uses.
 */
using Engine;

namespace Client;

public sealed class CProjectilePoolId : CQrPoolIdBase<EProjectileId>
{
    [Authored] private EProjectileId id;

    public override int GetId() => (int)id;
}
