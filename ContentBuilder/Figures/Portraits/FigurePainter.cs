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
    private const int SamplesPerPixel = SamplesPerSide * SamplesPerSide;

    /// <summary>Rows of pixels that are painted at a time.</summary>
    private const int BandHeight = 64;

    private readonly PosedFigure figure;
    private readonly Studio studio;
    private readonly int width;
    private readonly int height;
    private readonly Corner[] corners;

    /// <summary>The corners of the ink around the figure.</summary>
    private readonly Vector3[] outer;
    private readonly byte[] pixels;

    private FigurePainter(PosedFigure figure, Studio studio, int width, int height, float outline)
    {
        (this.figure, this.studio, this.width, this.height) = (figure, studio, width, height);
        corners = Array.ConvertAll(figure.Mesh.Vertices, vertex => Project(vertex));
        outer = Array.ConvertAll(corners, corner => Swell(corner, outline));
        pixels = new byte[width * height * 4];
    }

    private readonly record struct Corner(Vector3 Screen, float Share, Vector3 World, Vector3 Normal, Vector3 Albedo, Vector4 Material, Vector2 Face);

    /// <param name="outline">Width of the ink line around figures, in pixels.</param>
    /// <returns>Red, green, blue and opacity of each pixel from the lowest row on, the colours multiplied by the opacity.</returns>
    public static byte[] Paint(PosedFigure figure, Studio studio, int width, int height, float outline)
    {
        var painter = new FigurePainter(figure, studio, width, height, outline);
        Parallel.For(0, (height + BandHeight - 1) / BandHeight, band => painter.Paint(band * BandHeight, Math.Min((band + 1) * BandHeight, height)));
        return painter.pixels;
    }

    private void Paint(int top, int bottom)
    {
        using var band = new SampleBand(width * SamplesPerSide, top * SamplesPerSide, bottom * SamplesPerSide);
        var triangles = figure.Mesh.Corners;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            if (SampleBand.Area(corners[a].Screen, corners[b].Screen, corners[c].Screen) > 0)
                band.Fill(corners[a].Screen, corners[b].Screen, corners[c].Screen, i);
            if (SampleBand.Area(outer[a], outer[b], outer[c]) < 0 && !(FacesViewer(corners[a]) && FacesViewer(corners[b]) && FacesViewer(corners[c])))
                band.Fill(outer[a], outer[c], outer[b], ~i);
        }

        for (var y = top; y < bottom; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var color = ColorAt(band, x, y) * 255 + new Vector4(0.5f);
                for (var part = 0; part < 4; part++)
                    pixels[((height - 1 - y) * width + x) * 4 + part] = (byte)color[part];
            }
        }
    }

    /// <summary>Light changes slowly on a triangle: all samples of a pixel that show the same one share it.</summary>
    private Vector4 ColorAt(SampleBand band, int x, int y)
    {
        Span<int> fronts = stackalloc int[SamplesPerPixel];
        for (var i = 0; i < SamplesPerPixel; i++)
            fronts[i] = band[x * SamplesPerSide + i % SamplesPerSide, y * SamplesPerSide + i / SamplesPerSide];

        var color = Vector4.Zero;
        for (var i = 0; i < SamplesPerPixel; i++)
        {
            var front = fronts[i];
            if (front == SampleBand.Nothing)
                continue;

            var (places, count) = (Vector2.Zero, 0);
            for (var j = i; j < SamplesPerPixel; j++)
                if (fronts[j] == front)
                    (places, count, fronts[j]) = (places + new Vector2(j % SamplesPerSide, j / SamplesPerSide), count + 1, SampleBand.Nothing);
            var place = new Vector2(x, y) * SamplesPerSide + places / count + new Vector2(0.5f);
            color += new Vector4(front < 0 ? InkOf(figure.Mesh.Vertices[figure.Mesh.Corners[~front]]) : Light(front, place), 1) * count;
        }
        return color / SamplesPerPixel;
    }

    private static Vector3 InkOf(in FigureVertex vertex)
    {
        var color = new Vector3(vertex.Color.R, vertex.Color.G, vertex.Color.B) / 255;
        return color * Vector3.Lerp(new Vector3(0.32f, 0.26f, 0.35f), new Vector3(0.67f), vertex.Surface.B / 255f);
    }

    private Corner Project(in FigureVertex vertex)
    {
        var world = figure.PointOf(vertex);
        var clip = Vector4.Transform(world, studio.View);
        var screen = new Vector3((clip.X / clip.W * 0.5f + 0.5f) * width * SamplesPerSide, (0.5f - clip.Y / clip.W * 0.5f) * height * SamplesPerSide, clip.Z / clip.W);
        var color = new Vector3(vertex.Color.R, vertex.Color.G, vertex.Color.B) / 255;
        return new Corner(screen, 1 / clip.W, world, figure.NormalOf(vertex), color * color,
            new Vector4(vertex.Surface.R, vertex.Surface.G, vertex.Surface.B, vertex.Color.A) / 255, new Vector2(vertex.FaceU, vertex.FaceV) / ushort.MaxValue);
    }

    /// <summary>Pushes a corner outwards on the screen by the width of the ink line.</summary>
    private Vector3 Swell(in Corner corner, float outline)
    {
        var outward = Vector4.Transform(new Vector4(corner.Normal, 0), studio.View);
        var direction = new Vector2(outward.X * width, -outward.Y * height);
        direction *= outline * SamplesPerSide / Math.Max(direction.Length(), 1e-4f);
        return corner.Screen + new Vector3(direction, 0);
    }

    /// <summary>
    /// Whether the surface clearly faces the viewer. In a tiny fold some triangles show their back there, and their ink would be a black
    /// tick. With a lower limit, lines along sleeves and hair would go as well.
    /// </summary>
    private bool FacesViewer(in Corner corner) => Vector3.Dot(corner.Normal, Vector3.Normalize(studio.Eye - corner.World)) > 0.6f;

    private Vector3 Light(int triangle, Vector2 place)
    {
        var triangles = figure.Mesh.Corners;
        ref readonly var a = ref corners[triangles[triangle]];
        ref readonly var b = ref corners[triangles[triangle + 1]];
        ref readonly var c = ref corners[triangles[triangle + 2]];
        var at = new Vector3(place, 0);
        var area = SampleBand.Area(a.Screen, b.Screen, c.Screen);
        var (x, y) = (SampleBand.Area(b.Screen, c.Screen, at) / area, SampleBand.Area(c.Screen, a.Screen, at) / area);
        var z = 1 - x - y;

        // What lies further away changes faster on the screen.
        (x, y, z) = (x * a.Share, y * b.Share, z * c.Share);
        var all = x + y + z;
        (x, y, z) = (x / all, y / all, z / all);

        var normal = Vector3.Normalize(a.Normal * x + b.Normal * y + c.Normal * z);
        var view = Vector3.Normalize(studio.Eye - (a.World * x + b.World * y + c.World * z));
        var albedo = a.Albedo * x + b.Albedo * y + c.Albedo * z;
        var material = a.Material * x + b.Material * y + c.Material * z;
        var paint = a.Face.X > 0 && figure.Face is { } face ? Painted(face, albedo, a.Face * x + b.Face * y + c.Face * z) : albedo;
        return FigureLight.At(normal, view, paint, albedo, material, figure.RimColor);
    }

    private static Vector3 Painted(SKBitmap face, Vector3 albedo, Vector2 place)
    {
        var paint = Sample(face, place.X, place.Y);
        var painted = Vector3.SquareRoot(albedo) * (1 - paint.W) + paint.AsVector3();
        return painted * painted;
    }

    private static Vector4 Sample(SKBitmap picture, float x, float y)
    {
        var (width, height) = (picture.Width, picture.Height);
        var pixels = picture.GetPixelSpan();
        (x, y) = (x * width - 0.5f, y * height - 0.5f);
        var (left, top) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        return Vector4.Lerp(
            Vector4.Lerp(Texel(pixels, left, top), Texel(pixels, left + 1, top), x - left),
            Vector4.Lerp(Texel(pixels, left, top + 1), Texel(pixels, left + 1, top + 1), x - left), y - top);

        Vector4 Texel(ReadOnlySpan<byte> pixels, int column, int row)
        {
            var at = (Math.Clamp(row, 0, height - 1) * width + Math.Clamp(column, 0, width - 1)) * 4;
            return new Vector4(pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) / 255;
        }
    }
}
