using System.Numerics;

namespace Engine;

/// <summary>Draws the pointer's own picture over the finished frame; the window library knows only the system's pointers.</summary>
internal sealed class CursorPainter
{
    private static readonly int Source = Shader.Id("source");
    private static readonly int Area = Shader.Id("area");

    private Material? material;

    /// <param name="pointer">In pixels from the lower left corner.</param>
    public void Draw(Vector2 pointer, int width, int height)
    {
        if (Cursor.Image is not { Handle: not 0 } image || !Cursor.Visible || Cursor.Locked)
            return;
        if (material == null && Shader.Find("Picture") is { } shader)
            material = new Material(shader);
        if (material == null)
            return;

        // The hot spot counts from the picture's upper left corner.
        var corner = pointer - new Vector2(Cursor.HotSpot.X, image.Height - Cursor.HotSpot.Y);
        material.SetTexture(Source, image);
        material.SetVector(Area, new Vector4(corner.X / width, corner.Y / height, (float)image.Width / width, (float)image.Height / height));
        Engine.Draw.Target(null);
        material.Use();
        Engine.Draw.Screen();
    }
}
