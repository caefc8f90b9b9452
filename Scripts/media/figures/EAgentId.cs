/*
 * Numbers the kinds of agent; CAgentPoolId turns these numbers into pool ids, so they must stay
 * distinct.
 */
namespace Client;

public enum EAgentId
{
    None = 0,
    GameAgent = 1,
    MenuAgent = 2,
}
