using System.Numerics;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>
/// Paints figures without a graphics card, with the same light as the shader <c>Figure</c>. Each pixel is the mean of
/// several samples; where there is no figure, the picture is clear.
/// </summary>
internal sealed class FigurePainter
{
    private const int SamplesPerSide = 3;

    /// <summary>No triangle is in front.</summary>
    private const int Nothing = int.MaxValue;

    private readonly int width;
    private readonly int height;
    private readonly Studio studio;
    private readonly float outline;
    private readonly float[] depths;
    private readonly Vector4[] colors;

    /// <summary>The triangle in front: its first corner, or that number's complement for the ink around it.</summary>
    private readonly int[] fronts;

    /// <param name="outline">Width of the ink line around figures, in pixels.</param>
    public FigurePainter(int width, int height, Studio studio, float outline = 1.3f)
    {
        this.width = width * SamplesPerSide;
        this.height = height * SamplesPerSide;
        this.studio = studio;
        this.outline = outline;
        depths = new float[this.width * this.height];
        colors = new Vector4[depths.Length];
        fronts = new int[depths.Length];
        Array.Fill(depths, 1);
    }

    private readonly record struct Corner(Vector3 Screen, float Share, Vector3 World, Vector3 Normal, Vector3 Albedo, Vector4 Material, Vector2 Face);

    public void Paint(PosedFigure figure)
    {
        var corners = Array.ConvertAll(figure.Mesh.Vertices, vertex => Project(figure, vertex));
        var outer = new Vector3[corners.Length];
        for (var i = 0; i < outer.Length; i++)
            outer[i] = Swell(corners[i]);

        Array.Fill(fronts, Nothing);
        var triangles = figure.Mesh.Corners;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            if (Area(corners[a].Screen, corners[b].Screen, corners[c].Screen) > 0)
                Fill(corners[a].Screen, corners[b].Screen, corners[c].Screen, i);
            if (Area(outer[a], outer[b], outer[c]) < 0)
                Fill(outer[a], outer[c], outer[b], ~i);
        }

        for (var y = 0; y < height; y += SamplesPerSide)
            for (var x = 0; x < width; x += SamplesPerSide)
                Color(figure, corners, x, y);
    }

    /// <summary>Light changes slowly on a triangle: all samples of a pixel that show the same one share it.</summary>
    private void Color(PosedFigure figure, Corner[] corners, int left, int top)
    {
        const int samples = SamplesPerSide * SamplesPerSide;
        for (var i = 0; i < samples; i++)
        {
            var front = fronts[PlaceOf(i)];
            if (front == Nothing)
                continue;

            var (sum, count) = (Vector2.Zero, 0);
            for (var j = i; j < samples; j++)
                if (fronts[PlaceOf(j)] == front)
                    (sum, count) = (sum + new Vector2(left + j % SamplesPerSide + 0.5f, top + j / SamplesPerSide + 0.5f), count + 1);
            var color = front < 0 ? InkOf(figure.Mesh.Vertices[figure.Mesh.Corners[~front]]) : ColorAt(figure, corners, front, sum / count);
            for (var j = i; j < samples; j++)
                if (fronts[PlaceOf(j)] == front)
                    (colors[PlaceOf(j)], fronts[PlaceOf(j)]) = (color, Nothing);
        }

        int PlaceOf(int sample) => (top + sample / SamplesPerSide) * width + left + sample % SamplesPerSide;
    }

    private Vector4 ColorAt(PosedFigure figure, Corner[] corners, int triangle, Vector2 place)
    {
        var triangles = figure.Mesh.Corners;
        ref readonly var a = ref corners[triangles[triangle]];
        ref readonly var b = ref corners[triangles[triangle + 1]];
        ref readonly var c = ref corners[triangles[triangle + 2]];
        var at = new Vector3(place, 0);
        var area = Area(a.Screen, b.Screen, c.Screen);
        var (shareA, shareB) = (Area(b.Screen, c.Screen, at) / area, Area(c.Screen, a.Screen, at) / area);
        return Light(figure, a, b, c, shareA, shareB, 1 - shareA - shareB);
    }

    /// <summary>The finished picture, its colours multiplied by their opacity.</summary>
    public SKBitmap Finish()
    {
        var picture = new SKBitmap(new SKImageInfo(width / SamplesPerSide, height / SamplesPerSide, SKColorType.Rgba8888, SKAlphaType.Premul));
        var pixels = picture.GetPixelSpan();
        for (var y = 0; y < picture.Height; y++)
        {
            for (var x = 0; x < picture.Width; x++)
            {
                var sum = Vector4.Zero;
                for (var i = 0; i < SamplesPerSide * SamplesPerSide; i++)
                    sum += colors[(y * SamplesPerSide + i / SamplesPerSide) * width + x * SamplesPerSide + i % SamplesPerSide];
                sum *= 255f / (SamplesPerSide * SamplesPerSide);
                for (var part = 0; part < 4; part++)
                    pixels[(y * picture.Width + x) * 4 + part] = (byte)(sum[part] + 0.5f);
            }
        }
        return picture;
    }

    private static float Area(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    private static Vector4 InkOf(in FigureVertex vertex)
    {
        var color = new Vector3(vertex.Color.R, vertex.Color.G, vertex.Color.B) / 255;
        return new Vector4(color * Vector3.Lerp(new Vector3(0.32f, 0.26f, 0.35f), new Vector3(0.67f), vertex.Surface.B / 255f), 1);
    }

    private Corner Project(PosedFigure figure, FigureVertex vertex)
    {
        var world = figure.PointOf(vertex);
        var clip = Vector4.Transform(world, studio.View);
        var screen = new Vector3((clip.X / clip.W * 0.5f + 0.5f) * width, (0.5f - clip.Y / clip.W * 0.5f) * height, clip.Z / clip.W);
        var color = new Vector3(vertex.Color.R, vertex.Color.G, vertex.Color.B) / 255;
        return new Corner(screen, 1 / clip.W, world, figure.NormalOf(vertex), color * color,
            new Vector4(vertex.Surface.R, vertex.Surface.G, vertex.Surface.B, vertex.Color.A) / 255, new Vector2(vertex.FaceU, vertex.FaceV) / ushort.MaxValue);
    }

    /// <summary>Pushes a corner outwards on the screen by the width of the ink line.</summary>
    private Vector3 Swell(in Corner corner)
    {
        var outward = Vector4.Transform(new Vector4(corner.Normal, 0), studio.View);
        var direction = new Vector2(outward.X * width, -outward.Y * height);
        direction *= outline * SamplesPerSide / Math.Max(direction.Length(), 1e-4f);
        return corner.Screen + new Vector3(direction, 0);
    }

    /// <summary>Notes the triangle wherever it is in front.</summary>
    private void Fill(Vector3 a, Vector3 b, Vector3 c, int triangle)
    {
        var share = 1 / Area(a, b, c);
        var low = Vector3.Min(a, Vector3.Min(b, c));
        var high = Vector3.Max(a, Vector3.Max(b, c));
        int left = Math.Max((int)(low.X - 0.5f), 0), right = Math.Min((int)MathF.Ceiling(high.X + 0.5f), width);
        float stepA = (b.Y - c.Y) * share, stepB = (c.Y - a.Y) * share;
        for (var y = Math.Max((int)(low.Y - 0.5f), 0); y < Math.Min(high.Y + 0.5f, height); y++)
        {
            var at = new Vector3(left + 0.5f, y + 0.5f, 0);
            var (shareA, shareB) = (Area(b, c, at) * share, Area(c, a, at) * share);
            for (var x = left; x < right; x++, shareA += stepA, shareB += stepB)
            {
                var shareC = 1 - shareA - shareB;
                if (shareA < 0 || shareB < 0 || shareC < 0)
                    continue;

                var depth = a.Z * shareA + b.Z * shareB + c.Z * shareC;
                ref var nearest = ref depths[y * width + x];
                if (depth >= nearest)
                    continue;

                nearest = depth;
                fronts[y * width + x] = triangle;
            }
        }
    }

    private Vector4 Light(PosedFigure figure, in Corner a, in Corner b, in Corner c, float x, float y, float z)
    {
        // What lies further away changes faster on the screen.
        (x, y, z) = (x * a.Share, y * b.Share, z * c.Share);
        var all = x + y + z;
        (x, y, z) = (x / all, y / all, z / all);

        var normal = Vector3.Normalize(a.Normal * x + b.Normal * y + c.Normal * z);
        var view = Vector3.Normalize(studio.Eye - (a.World * x + b.World * y + c.World * z));
        var albedo = a.Albedo * x + b.Albedo * y + c.Albedo * z;
        var material = a.Material * x + b.Material * y + c.Material * z;
        var face = a.Face * x + b.Face * y + c.Face * z;
        var color = FigureLight.At(normal, view, Painted(figure, albedo, a.Face.X > 0 ? face : Vector2.Zero), albedo, material, figure.RimColor);
        return new Vector4(color, 1);
    }

    private static Vector3 Painted(PosedFigure figure, Vector3 albedo, Vector2 face)
    {
        if (face.X <= 0 || figure.Face is not { } picture)
            return albedo;

        var cell = FacePainter.CellOf(figure.Expression);
        var paint = Sample(picture, (face.X + cell.X) / FacePainter.Columns, (face.Y + cell.Y) / FacePainter.Rows);
        var painted = Vector3.SquareRoot(albedo) * (1 - paint.W) + paint.AsVector3();
        return painted * painted;
    }

    private static Vector4 Sample(SKBitmap picture, float x, float y)
    {
        (x, y) = (x * picture.Width - 0.5f, y * picture.Height - 0.5f);
        var (left, top) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        return Vector4.Lerp(
            Vector4.Lerp(Texel(left, top), Texel(left + 1, top), x - left),
            Vector4.Lerp(Texel(left, top + 1), Texel(left + 1, top + 1), x - left), y - top);

        Vector4 Texel(int column, int row)
        {
            var at = (Math.Clamp(row, 0, picture.Height - 1) * picture.Width + Math.Clamp(column, 0, picture.Width - 1)) * 4;
            var pixels = picture.GetPixelSpan();
            return new Vector4(pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) / 255;
        }
    }
}
