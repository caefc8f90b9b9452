namespace VornEngine;

/// <summary>Whether the backend's services can be used.</summary>
public enum EDependencyStatus
{
    Available = 0,
    Unavailable = 1,
}
