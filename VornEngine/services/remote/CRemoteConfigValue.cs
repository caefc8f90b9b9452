using System.Globalization;

namespace VornEngine;

/// <summary>A setting in all the forms in which somebody may want it.</summary>
public sealed class CRemoteConfigValue
{
    /// <summary>Fractions are set in hundredths.</summary>
    public float FloatValue { get; private set; }

    /// <summary>A text that is no number leaves the last one.</summary>
    public int IntValue { get; private set; }

    public bool BoolValue { get; private set; }
    public string StringValue { get; private set; } = "";
    public string StringKey { get; private set; } = "";

    public CRemoteConfigValue Init(string pKey, string pStringVal)
    {
        StringKey = pKey;
        StringValue = pStringVal switch
        {
            "true" => "1",
            "false" => "0",
            _ => pStringVal,
        };
        if (int.TryParse(StringValue, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            IntValue = number;
        BoolValue = IntValue == 1;
        FloatValue = IntValue / 100f;
        return this;
    }
}
