/*
 * Makes saved players look like those of earlier versions by editing their JSON, then reads them
 * with PlayerJson. Begin supplies a player who has started a day and earned some xp.
 */
using Newtonsoft.Json.Linq;

namespace Server.Tests;

public sealed class EarlierVersionTests
{
    private const int SecondsPerDay = 86_400;

    /// <summary>Each part of the game was new once.</summary>
    [Fact]
    public void Players_of_earlier_versions_get_what_was_not_there_yet()
    {
        var player = Begin();
        var known = JObject.Parse(PlayerJson.Write(player));

        var lockedOut = new List<string>();
        foreach (var part in known.Properties())
        {
            // Works on a copy, so one part is missing at a time and the list being walked stays
            // unchanged.
            var older = new JObject(known);
            older.Remove(part.Name);
            try
            {
                var read = PlayerJson.Read(older.ToString());
                read.Now = player.Now;
                read.ToRecord();
            }
            catch (Exception fault)
            {
                // Failures are collected instead of thrown, so one run names every part that
                // cannot be missing.
                lockedOut.Add($"{part.Name}: {fault.Message}");
            }
        }
        Assert.Empty(lockedOut);
    }

    [Fact]
    public void Whoever_had_claimed_all_missions_goes_on_with_the_new_ones()
    {
        var state = JObject.Parse(PlayerJson.Write(Begin()));
        state["Mission"] = JObject.FromObject(new { Index = 5, Done = 1, IsClaimed = true });
        var mission = PlayerJson.Read(state.ToString()).Mission;
        // A claimed mission at index 5 moves on to index 6 with its progress back at 0.
        Assert.Equal((6, 0, false), (mission.Index, mission.Done, mission.IsClaimed));
    }

    private static Player Begin()
    {
        var player = new Player { UserId = "somebody", Now = new Moment(DateTimeOffset.UtcNow.ToUnixTimeSeconds(), SecondsPerDay, null) };
        player.Begin();
        player.TryBeginDay();
        player.AddXp(1000);
        return player;
    }
}
