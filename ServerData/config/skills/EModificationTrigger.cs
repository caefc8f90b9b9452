namespace ServerData;

/// <summary>The moment in a skill's use at which its modification runs.</summary>
public enum EModificationTrigger
{
    None = 0,                      // runs whenever its passive fires
    Target = 2,                    // on each target, before the skill acts on it
    Overheal = 3,                  // after healing somebody to full health
    Kill = 4,                      // after a hit that leaves its victim dead
    Move = 5,
    Multihit = 6,                  // after hitting the same fighter again in one use
    AfterUse = 7,                  // once, when the use ends
    AfterTarget = 8,               // on each target, after the skill has acted on it
}
