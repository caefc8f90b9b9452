/*
 * Adds transparency to CMultiImageBase by passing it on to its UiImage.
 */
using VornEngine;

namespace Client;

public sealed class CMultiImage : CMultiImageBase
{
    public void SetAlpha(float alpha) => UiImage.SetAlpha(alpha);
}
