using Engine;

namespace Client;

public sealed class CHudSkillDescription : Component;
