using System.Globalization;
using Engine;
using VornEngine;

namespace Client;

/// <summary>An image with several pictures. Where something can be lit, the first one is lit and the second is not.</summary>
public class CImage : Image
{
    [Authored] private Sprite[] spriteReferences = [];

    public void SwitchImage(int index)
    {
        if (index >= 0 && index < spriteReferences.Length)
            Sprite = spriteReferences[index];
        else
            CDebug.LogError(string.Create(CultureInfo.InvariantCulture, $"Invalid Index {index}"), ELogCategory.Ventry);
    }
}
