namespace ServerData;

/// <summary>What somebody is given. Rewards only describe: the player's model and the server hand them out.</summary>
public interface IReward;
