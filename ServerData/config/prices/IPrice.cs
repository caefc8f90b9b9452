namespace ServerData;

/// <summary>What something costs. Prices only describe: the player's model and the server let somebody pay them.</summary>
public interface IPrice;
