namespace ContentBuilder;

/// <summary>The cells of a face picture, row by row.</summary>
internal enum Expression
{
    Calm,
    Blink,
    Fierce,
    Pain,
    Joy,
    Stunned,
}
