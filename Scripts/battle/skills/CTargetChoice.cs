using System.Text;

namespace Client;

/// <summary>How the game chooses among targets that would all do.</summary>
internal static class CTargetChoice
{
    /// <summary>Those of equal power keep their order.</summary>
    /// <param name="sb">Takes down who was considered.</param>
    public static CGameAgent? Strongest(IEnumerable<CGameAgent> targets, StringBuilder sb)
    {
        var ordered = targets.OrderByDescending(agent => agent.DataController.HeroPower).ToList();
        if (ordered.Count == 0)
            sb.Append("\n\tNone.");
        for (var i = 0; i < ordered.Count; i++)
            sb.Append($"\n\t{i} - ({ordered[i].DataController.HeroPower}) {ordered[i].Name}");
        return ordered.FirstOrDefault();
    }
}
