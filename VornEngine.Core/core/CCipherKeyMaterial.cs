using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace VornEngine;

/// <summary>
/// The secrets of one installation: random texts from which the save files and the connection to the local server get their
/// cipher keys. They are drawn at the first start and never written to a log.
/// </summary>
public sealed class CCipherKeyMaterial
{
    private const char FirstCharacter = '!';
    private const char LastCharacter = '~';

    /// <summary>Key of requests, and the mark at the end of save files.</summary>
    [JsonProperty] public string R1 { get; private init; } = "";

    /// <summary>Start value of requests, and one half of <see cref="SaveKey"/>.</summary>
    [JsonProperty] public string R2 { get; private init; } = "";

    /// <summary>The mark at the end of requests, and the other half of <see cref="SaveKey"/>.</summary>
    [JsonProperty] public string R3 { get; private init; } = "";

    /// <summary>Key of responses.</summary>
    [JsonProperty] public string R4 { get; private init; } = "";

    /// <summary>From its characters <c>CSaveHandler</c> makes its password.</summary>
    [JsonProperty] public string PasswordCharacters { get; private init; } = "";

    /// <summary>The characters of <see cref="R2"/> and <see cref="R3"/> in turns; the surplus of the longer one is left out.</summary>
    [JsonIgnore] public string SaveKey => string.Concat(R2.Zip(R3, (even, odd) => $"{even}{odd}"));

    /// <summary>Whether each text has the length that its ciphers need, and none of them is a key that they refuse.</summary>
    [JsonIgnore]
    public bool IsUsable =>
        HasForm(R1, 32) && HasForm(R2, 16) && HasForm(R3, 16) && HasForm(R4, 24) && HasForm(PasswordCharacters, 40)
        && !IsRefused(R4)
        && !IsRefused(SaveKey[..16]);

    public static CCipherKeyMaterial Draw()
    {
        while (true)
        {
            var drawn = new CCipherKeyMaterial
            {
                R1 = DrawText(32),
                R2 = DrawText(16),
                R3 = DrawText(16),
                R4 = DrawText(24),
                PasswordCharacters = DrawText(40),
            };
            if (drawn.IsUsable)
                return drawn;
        }
    }

#pragma warning disable CA5350 // save files and responses are enciphered this way
    private static bool IsRefused(string key) => TripleDES.IsWeakKey(Encoding.UTF8.GetBytes(key));
#pragma warning restore CA5350

    private static string DrawText(int length) =>
        string.Create(length, 0, static (text, _) =>
        {
            foreach (ref var character in text)
                character = (char)RandomNumberGenerator.GetInt32(FirstCharacter, LastCharacter + 1);
        });

    private static bool HasForm(string text, int length) =>
        text.Length == length && !text.AsSpan().ContainsAnyExceptInRange(FirstCharacter, LastCharacter);
}
