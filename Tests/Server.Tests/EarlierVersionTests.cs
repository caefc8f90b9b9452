using Newtonsoft.Json.Linq;

namespace Server.Tests;

public sealed class EarlierVersionTests
{
    private const int SecondsPerDay = 86_400;

    /// <summary>Each part of the game was new once.</summary>
    [Fact]
    public void Players_of_earlier_versions_get_what_was_not_there_yet()
    {
        var player = new Player { UserId = "somebody", Now = new Moment(DateTimeOffset.UtcNow.ToUnixTimeSeconds(), SecondsPerDay, null) };
        player.Begin();
        player.TryBeginDay();
        player.AddXp(1000);
        var known = JObject.Parse(PlayerJson.Write(player));

        var lockedOut = new List<string>();
        foreach (var part in known.Properties())
        {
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
                lockedOut.Add($"{part.Name}: {fault.Message}");
            }
        }
        Assert.Empty(lockedOut);
    }
}
