namespace Engine;

/// <summary>
/// Marks a field or property that content files set and copies take over, private ones too. One that is not nullable
/// is required.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute;
