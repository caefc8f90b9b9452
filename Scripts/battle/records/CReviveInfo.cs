/*
 * Carries a revival with nothing beyond CInfo's source, target and Ignored.
 */
namespace Client;

public sealed class CReviveInfo(CGameAgent? source, CGameAgent target) : CInfo(source, target);
