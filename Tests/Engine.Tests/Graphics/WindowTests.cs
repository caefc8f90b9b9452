/*
 * Draws small scenes in a real window and reads the pixels back, to check orientation, a shader
 * that fails to compile, multisampled targets and trails. World positions go through the camera to
 * find the pixel to look at, so the corner check holds for any window size. Errors in the log fail
 * a test when its game is disposed, unless they were expected.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class WindowTests
{
    /// <summary>Colours of a picture, corner by corner, show at once what is mirrored, turned or culled.</summary>
    [WindowFact]
    public void The_picture_is_neither_mirrored_nor_turned_at_any_size()
    {
        using var game = Windowed.Start(640, 360);
        var camera = new SceneObject("camera").Add<Camera>();
        // A negative scale reverses the winding of this square. It must show all the same, so
        // culling may not mistake it for a back face.
        Square(new Vector3(-1, 1, 5), Color.FromVector(new Vector4(1, 0, 0, 1))).Transform.LocalScale = new Vector3(-1, 1, 1);
        Square(new Vector3(1, 1, 5), Color.FromVector(new Vector4(0, 1, 0, 1)));
        Square(new Vector3(-1, -1, 5), Color.FromVector(new Vector4(0, 0, 1, 1)));
        Check();
        game.Resize(300, 200);
        Check();

        void Check()
        {
            game.Step(frames: 2);
            var shot = game.Shot("corners");
            // The lower right has no square and stays black, so the four corners all differ. A
            // picture mirrored left to right would read "green red black blue".
            Assert.Equal("red green blue black", string.Join(' ', At(-1, 1), At(1, 1), At(-1, -1), At(1, -1)));

            string At(float x, float y)
            {
                var pixel = camera.WorldToScreen(new Vector3(x, y, 5));
                // Pixels are stored row by row with four bytes each: at a width of 640, pixel (10,
                // 2) begins at (2 * 640 + 10) * 4 = 5160.
                var i = ((int)pixel.Y * shot.Width + (int)pixel.X) * 4;
                return (shot.Pixels[i] > 200, shot.Pixels[i + 1] > 200, shot.Pixels[i + 2] > 200) switch
                {
                    (true, false, false) => "red",
                    (false, true, false) => "green",
                    (false, false, true) => "blue",
                    (false, false, false) => "black",
                    _ => "mixed",
                };
            }
        }
    }

    [WindowFact]
    public void A_shader_that_does_not_compile_is_told_and_nothing_else_suffers()
    {
        using var game = Windowed.Start(320, 200);
        game.Expect("the shader Broken does not compile");
        // The text parses, but nonsense is declared nowhere, so the error comes only when the
        // shader is compiled.
        var text = ShaderText.Parse("[vertex]\nvoid main() { gl_Position = vec4(0.0); }\n[pass 0]\nout vec4 result;\nvoid main() { result = nonsense; }\n", "Broken", new ContentFaults());
        new Material(new Shader("Broken", text)).Use();
        // Only the one error is expected: another one from this draw or from the next frame would
        // fail the test.
        Draw.Screen();
        game.Step();
    }

    [WindowFact]
    public void Four_samples_smooth_an_edge_and_their_depths_can_be_read()
    {
        using var game = Windowed.Start(320, 200);
        var target = RenderTexture.Take(64, 64, depthBits: 24, samples: 4);
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Target = target;
        // The tilt makes the edges cut through pixels, so that some have only a part of their
        // samples covered.
        Square(new Vector3(0, 0, 5), Color.White).Transform.Euler = new Vector3(0, 0, 20);
        camera.Render();

        var pixels = GraphicsDevice.Current.ReadPixels(target.Target, 0, 0, 64, 64);
        // Taking every fourth byte leaves the reds. A partly covered pixel lies between the
        // extremes.
        Assert.Contains(pixels.Where((_, i) => i % 4 == 0), red => red is > 40 and < 215);
        Assert.Equal(255, pixels[(32 * 64 + 32) * 4]);

        var copy = new Material(Shader.Find("Copy")!);
        copy.SetTexture(Shader.Id("source"), target.Depth);
        var depths = RenderTexture.Take(64, 64);
        // From here on drawing goes to depths, where the Copy material turns the depth it reads
        // into colour.
        Draw.Target(depths);
        copy.Use(0);
        Draw.Screen();
        pixels = GraphicsDevice.Current.ReadPixels(depths.Target, 0, 0, 64, 64);
        // The first pixel lies beside the square and holds the farthest depth, read as 255; the
        // middle one holds the depth of the square, which is nearer.
        Assert.Equal(255, pixels[0]);
        Assert.InRange(pixels[(32 * 64 + 32) * 4], 1, 254);
        target.Release();
        depths.Release();
    }

    /// <summary>A blade flies to the right, is carried off unseen, and strikes again higher up.</summary>
    [WindowFact]
    public void A_trail_glows_where_its_blade_has_been_and_nowhere_between_two_strikes()
    {
        using var game = Windowed.Start(320, 200);
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Orthographic, camera.OrthographicSize) = (true, 5);
        var trail = new SceneObject("blade").Add<Trail>();
        (trail.Width, trail.Seconds) = (1, 10);
        Strike(height: -3);
        Assert.Equal((true, false), (IsBright(0, -3), IsBright(0, 3)));

        // The frame without emission cuts the trail. Otherwise a strip would lead from (4, -3) to
        // (-4, 3), straight through (0, 0), which is checked below.
        trail.Emitting = false;
        game.Step();
        trail.Emitting = true;
        Strike(height: 3);
        Assert.Equal((false, true), (IsBright(0, 0), IsBright(0, 3)));

        void Strike(float height)
        {
            for (var x = -4; x <= 4; x++)
            {
                trail.Transform.Position = new Vector3(x, height, 5);
                game.Step();
            }
        }

        bool IsBright(float x, float y)
        {
            var shot = game.Shot("trail");
            var pixel = camera.WorldToScreen(new Vector3(x, y, 5));
            return shot.Pixels[((int)pixel.Y * shot.Width + (int)pixel.X) * 4] > 100;
        }
    }

    private static MeshRenderer Square(Vector3 at, Color color)
    {
        var mesh = new Mesh();
        // The corners run clockwise with x to the right and y up, the order that counts as the
        // front.
        mesh.SetVertices([new Vector3(-0.5f, -0.5f, 0), new Vector3(-0.5f, 0.5f, 0), new Vector3(0.5f, 0.5f, 0), new Vector3(0.5f, -0.5f, 0)]);
        mesh.SetIndices([0, 1, 2, 0, 2, 3]);
        mesh.Upload();
        var renderer = new SceneObject("square").Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shader.Find("Plain")!));
        renderer.Values.Set(Shader.Id("color"), color);
        renderer.Transform.Position = at;
        return renderer;
    }
}
