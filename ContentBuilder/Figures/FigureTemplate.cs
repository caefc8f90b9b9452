using System.Globalization;
using System.Numerics;
using System.Text;
using System.Xml.Linq;
using Engine;

namespace ContentBuilder;

/// <summary>Fills the common template with the bones and measures of one figure.</summary>
internal static class FigureTemplate
{
    /// <summary>The collider reaches almost to the edges of the figure, so that one standing behind can be clicked too.</summary>
    private const float ColliderShare = 0.9f;

    /// <summary>Room between the figure and what hovers above it.</summary>
    private const float Headroom = 0.12f;

    /// <param name="standing">Where the figure's matter is when it stands at rest, without what it holds.</param>
    public static byte[] Write(string name, FigureRecipe recipe, Bounds standing, string template)
    {
        var size = standing.Size * ColliderShare;
        var text = new StringBuilder(template)
            .Replace("$figure", name)
            .Replace("$middle", Text(new Vector3(standing.Center.X, size.Y / 2, standing.Center.Z)))
            .Replace("$size", Text(size))
            .Replace("$top", Text(new Vector3(0, standing.Max.Y + Headroom * recipe.Height, 0)))
            .Replace("$muzzle", recipe.Muzzle)
            .Replace("$heart", recipe.Heart)
            .Replace("$bones", string.Join(' ', recipe.Skeleton.Bones.Select(bone => "@" + bone.Name)))
            .Replace("$loose", string.Concat(recipe.Skeleton.Bones.Select(LooseBone).OfType<XElement>()))
            .Replace("$skeleton", string.Concat(Children(recipe.Skeleton, -1)));
        return Encoding.UTF8.GetBytes(text.ToString());
    }

    private static IEnumerable<XElement> Children(Skeleton skeleton, int parent)
    {
        var above = parent < 0 ? Vector3.Zero : skeleton.Bones[parent].Joint;
        for (var i = 0; i < skeleton.Bones.Count; i++)
            if (skeleton.Bones[i] is var bone && bone.Parent == parent)
                yield return new XElement("Transform", new XAttribute("name", bone.Name), new XAttribute("pos", Text(World.Of(bone.Joint - above))), Children(skeleton, i));
    }

    private static XElement? LooseBone(Bone bone)
    {
        if (bone.Looseness <= 0 && !bone.Drift.Any)
            return null;

        var element = new XElement("bones", new XAttribute("bone", "@" + bone.Name), new XAttribute("tip", Text(World.Of(bone.Tip))));
        if (bone.Looseness > 0)
            element.Add(new XAttribute("looseness", Text(bone.Looseness)));
        if (!bone.Drift.Any)
            return element;

        // A turn around an axis runs the other way in a mirror.
        var sway = -World.Of(Vector3.Transform(bone.Drift.Turn, bone.Facing));
        element.Add(new XAttribute("sway", Text(sway)), new XAttribute("drift", Text(World.Of(bone.Drift.Move))),
            new XAttribute("period", Text(bone.Drift.Period)), new XAttribute("phase", Text(bone.Drift.Phase)), new XAttribute("spin", Text(-bone.Drift.Spin)));
        return element;
    }

    private static string Text(float number) => number.ToString("0.####", CultureInfo.InvariantCulture);

    private static string Text(Vector3 v) => $"{Text(v.X)} {Text(v.Y)} {Text(v.Z)}";
}
