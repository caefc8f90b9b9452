namespace VornEngine;

/// <summary>What a label was last set to. A plain text has the lowest numbers, which no value on a screen ever has.</summary>
public readonly struct STextValue(string stringVal, int intVal = int.MinValue, float floatVal = float.MinValue)
{
    public readonly string stringVal = stringVal;
    public readonly int intVal = intVal;
    public readonly float floatVal = floatVal;
}
