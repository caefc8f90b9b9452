using System.Globalization;
using Client;

namespace Scripts.Tests;

public sealed class TurnOrderTests
{
    [Theory]
    [InlineData("a5 b3 c4", "b c a")]
    [InlineData("a5.7 b5.2 c5.9", "a b c")]              // less than a whole cycle is a tie, and ties stay as they were
    [InlineData("a5.7/1 b5.2/4 c5.9/2", "b c a")]        // whoever has waited longer wins a tie
    [InlineData("a5.7 b5.2 c4.5", "c b a")]              // three are compared in pairs: c changes places with a, past b
    [InlineData("a- b9 c- d2", "d b c a")]               // the dead come last and turn their order round
    [InlineData("a6.5 b6 c5.2 d5.9", "a b c d")]         // each is level with the one before, so nobody passes, not even c
    public void Fighters_act_in_the_order_of_their_turn_meters(string fighters, string expected)
    {
        var turns = fighters.Split(' ').Select(text => new Turn(text)).ToList();

        new CTurnComparator().Sort(turns);

        Assert.Equal(expected, string.Join(' ', turns.Select(turn => turn.Name)));
    }

    /// <summary>Written as its name, the cycles until its turn, a minus for the dead, and how long it has waited.</summary>
    private sealed class Turn(string text) : IHaveTurn
    {
        private readonly string[] parts = text[1..].Split('/');

        public char Name => text[0];
        public bool CanHaveTurn => parts[0] != "-";
        public float RemainingCycleCount => float.Parse(parts[0], CultureInfo.InvariantCulture);
        public int LastTurnCount => parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : 0;
    }
}
