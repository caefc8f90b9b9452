using System.Numerics;

namespace Engine;

/// <summary>Chooses which expression a figure shows; clips change it. The picture has three to a row.</summary>
public sealed class FigureFace : Component
{
    private const int Columns = 3;

    private static readonly int CellId = Shader.Id("faceCell");

    private int expression;

    [Authored]
    public SkinnedRenderer Renderer { get; set; } = null!;

    public int Expression
    {
        get => expression;
        set
        {
            expression = value;
            Renderer.Values.Set(CellId, new Vector2(value % Columns, value / Columns));
        }
    }
}
