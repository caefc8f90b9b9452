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

    /// <summary>The bone to which the right hand's weapon belongs.</summary>
    private const string Grip = "grip.r";

    /// <param name="standing">Where the figure's matter is when it stands at rest, without what it holds.</param>
    public static byte[] Write(string name, FigureRecipe recipe, FigureMesh mesh, Bounds standing, string template)
    {
        var size = standing.Size * ColliderShare;
        var text = new StringBuilder(template)
            .Replace("$figure", name)
            .Replace("$character", recipe.Character.Length > 0 ? recipe.Character : name)
            .Replace("CCharacterModel", recipe.IsBoss ? "CBossCharacterModel" : "CCharacterModel")
            .Replace("$middle", Text(new Vector3(standing.Center.X, size.Y / 2, standing.Center.Z)))
            .Replace("$size", Text(size))
            .Replace("$top", Text(new Vector3(0, standing.Max.Y + Headroom * recipe.Height, 0)))
            .Replace("$heart", recipe.Heart)
            .Replace("$bones", string.Join(' ', recipe.Skeleton.Bones.Select(bone => "@" + bone.Name)))
            .Replace("$loose", string.Concat(recipe.Skeleton.Bones.Select(LooseBone).OfType<XElement>()))
            .Replace("$skeleton", string.Concat(Children(recipe.Skeleton, -1, FindTip(recipe, mesh))));
        return Encoding.UTF8.GetBytes(text.ToString());
    }

    /// <summary>The far end of the weapon, or the bare hand, mouth or whatever the figure strikes and shoots with.</summary>
    private static (string Bone, Vector3 At) FindTip(FigureRecipe recipe, FigureMesh mesh)
    {
        var grip = recipe.Skeleton.FindAll(Grip).FirstOrDefault(-1);
        if (grip < 0)
            return (recipe.Muzzle, Vector3.Zero);

        var hand = World.Of(recipe.Skeleton.Bones[grip].Joint);
        var weapon = mesh.Vertices.Where(vertex => vertex.IsHeld && vertex.FirstBone == grip).Select(vertex => vertex.Position - hand).ToList();
        return weapon.Count > 0 ? (Grip, weapon.MaxBy(point => point.LengthSquared())) : (recipe.Muzzle, Vector3.Zero);
    }

    private static IEnumerable<XElement> Children(Skeleton skeleton, int parent, (string Bone, Vector3 At) tip)
    {
        var above = parent < 0 ? Vector3.Zero : skeleton.Bones[parent].Joint;
        for (var i = 0; i < skeleton.Bones.Count; i++)
            if (skeleton.Bones[i] is var bone && bone.Parent == parent)
                yield return new XElement("Transform", new XAttribute("name", bone.Name), new XAttribute("pos", Text(World.Of(bone.Joint - above))), Children(skeleton, i, tip),
                    bone.Name == tip.Bone ? new XElement("Transform", new XAttribute("name", "tip"), new XAttribute("pos", Text(tip.At)), Trail) : null);
    }

    /// <summary>Only seen while the figure strikes.</summary>
    private static XElement Trail => new("Trail", new XAttribute("name", "trail"), new XAttribute("active", "false"), new XAttribute("style", "swing"));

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
