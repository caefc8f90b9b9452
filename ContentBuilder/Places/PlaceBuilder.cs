/*
 * Turns one source file into finished assets: either the textures of all surfaces or a single
 * place. For a place, Build first reads the whole recipe through its helpers, which fill the
 * shared sculptor with meshes, lamps and fires, and stops if the recipe has faults. Only then does
 * it register the output, whose callback paints, bakes and writes. What the helpers add to the
 * sculptor is used by later steps, so their order matters.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Makes places from their recipes: ground, props, baked light, the far view and the air.</summary>
internal sealed class PlaceBuilder : SourceBuilder
{
    /// <summary>Scenery is cut along the route into slices this wide.</summary>
    private const float SliceWidth = 13;

    public override string Folder => "Places";
    public override int Effort => 30;
    public override string[] Code => ["Places", "Painting"];

    public override void Build(SourceFile source, AssetOutput output)
    {
        if (source.ReadXml() is not { } root)
            return;

        if (root.Kind == "surfaces")
            PaintSurfaces(output);
        else
            Build(source.Name, root, output);
    }

    private static void PaintSurfaces(AssetOutput output)
    {
        foreach (var surface in Enum.GetValues<Surface>())
        {
            // Foliage is an atlas of separate pictures and must not wrap at its borders, hence the
            // clamp; the other surfaces are tiled and repeat.
            var picture = surface == Surface.Foliage ? FoliageAtlas.Draw() : SurfacePainter.Draw(surface);
            output.Add(TextureKind.KindName, Place.SurfaceTexture(surface.ToString()), to =>
                TextureKind.Write(to, picture.Width, picture.Height, Filter.Mipmaps, surface == Surface.Foliage ? Wrap.Clamp : Wrap.Repeat, picture.Pixels));
        }
    }

    private static void Build(string name, ContentElement root, AssetOutput output)
    {
        var recipe = new PlaceRecipe(root);
        var atmosphere = AtmosphereReader.Read(recipe);
        var terrain = new Terrain(recipe);
        // Points from the origin to the camera at a fixed height of 3. PropLayout replaces it for
        // each prop when the camera can look all around.
        var sculptor = new Sculptor { TowardsCamera = Vector3.Normalize(recipe.Eye with { Y = 3 }) };
        // Has to run before AirOf, which looks up the sculptor's fires.
        new PropLayout(recipe, terrain).Build(sculptor);
        AddGroundGlow(recipe, terrain, sculptor);
        var ground = new GroundPainter(recipe, terrain);
        var panorama = new PanoramaPainter(recipe.Part("sky"), recipe.IsAround);
        // AirOf is lazy. The list makes it read its elements now, before CheckAllRead looks for
        // unread ones, and while faults can still stop the build.
        var air = AirOf(recipe, sculptor).ToList();
        var brightness = recipe.Part("sky").Number("brightness", 1);
        // Everything that reads the recipe has to come before this check, or what it reads later
        // would count as unread. PanoramaPainter therefore reads its values on construction, long
        // before Draw.
        root.CheckAllRead();
        if (root.Faults.Any)
            return;

        var baker = new LightBaker(recipe, sculptor, terrain, atmosphere.TowardsSun);
        output.Add(PlaceKind.KindName, name, to =>
        {
            var place = new PlaceWriter(to);
            // The painted sun is known only to the panorama, which is made after the atmosphere
            // was read, so it is filled in here.
            place.Write(atmosphere with { PaintedSun = panorama.SunDirection }, brightness, recipe.Spots, recipe.Eye, recipe.LookAt, recipe.FieldOfView);
            place.WritePainting(ground.Draw(atmosphere.TowardsSun), Filter.Mipmaps);
            place.WriteLight(baker.BakeGround(), new Vector4(recipe.Left, Terrain.Front, terrain.Width, Terrain.Depth));
            place.WritePainting(panorama.Draw(), Filter.Linear);
            place.WriteMesh(panorama.BuildScreen(), PlacePart.Sky, "");
            WriteSlices(terrain.Build(), PlacePart.Ground, "");
            foreach (var surface in Enum.GetValues<Surface>())
            {
                var leaves = surface == Surface.Foliage;
                // Bake returns nothing and leaves its light in the clay, so it has to come before
                // the clay is cut and written.
                baker.Bake(sculptor[surface], leaves);
                WriteSlices(sculptor[surface], leaves ? PlacePart.Leaves : PlacePart.Solid, surface.ToString());
            }
            // Lamps without glow, such as those along lava, have already done their work in the
            // baked light and get no halo.
            place.WriteEnd(
                [.. sculptor.Lamps.Where(lamp => lamp.Glow > 0).Select(lamp => new Halo(lamp.At, Colors.ToLight(lamp.Color), lamp.Glow))],
                air);

            void WriteSlices(Clay clay, PlacePart part, string surface)
            {
                foreach (var slice in clay.Cut(SliceWidth, recipe.Eye))
                    place.WriteMesh(slice, part, surface);
            }
        });
    }

    /// <summary>Lava lights its banks: a row of lamps without halos along every glowing layer of the ground.</summary>
    private static void AddGroundGlow(PlaceRecipe recipe, Terrain terrain, Sculptor sculptor)
    {
        const float step = 2.5f;
        foreach (var (line, from) in recipe.GroundLayers.Where(layer => layer.Line.Has("glow")))
        {
            var color = line.Paint("glow", "#ffffff");
            // A layer with only a centre becomes a path of length zero, which still yields one
            // lamp below.
            var path = line.Has("through") ? line.Points("through") : [line.Vector2("at", Vector2.Zero), line.Vector2("at", Vector2.Zero)];
            for (var i = 1; i < path.Length; i++)
            {
                // Cuts the segment into equal parts with a lamp in the middle of each: a length of
                // 6 gives 2 lamps, at 1.5 and 4.5.
                var lamps = Math.Max(1, (int)(Vector2.Distance(path[i - 1], path[i]) / step));
                for (var lamp = 0; lamp < lamps; lamp++)
                {
                    var at = Vector2.Lerp(path[i - 1], path[i], (lamp + 0.5f) / lamps);
                    sculptor.Lamps.Add(new Lamp(terrain.At(at.X + from, at.Y) + Vector3.UnitY * 0.7f, color, 5, 0));
                }
            }
        }
    }

    /// <summary>What hangs in the air: at every spot of the route, at one place, or over every fire.</summary>
    private static IEnumerable<(string Effect, Vector3 At)> AirOf(PlaceRecipe recipe, Sculptor sculptor)
    {
        foreach (var (line, from) in recipe.All("air"))
        {
            var effect = line.Text("effect");
            // Fires already have world positions, so the offset of the element is not added.
            // Without "at", the effect likewise goes to all spots, even if the element stands
            // inside one of them.
            if (line.Text("from", "spots") == "fires")
                foreach (var fire in sculptor.Fires)
                    yield return (effect, fire);
            else if (line.Has("at"))
                yield return (effect, line.Vector3("at", Vector3.Zero) + new Vector3(from, 0, 0));
            else
                foreach (var spot in recipe.Spots)
                    yield return (effect, new Vector3(spot, 0, 0));
        }
    }
}
