/*
 * Stands for no cost, so that methods such as GetLevelUpPrice can return a price object instead of
 * null.
 */
namespace ServerData;

public sealed class CEmptyPrice : IPrice;
