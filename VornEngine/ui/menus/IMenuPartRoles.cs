namespace VornEngine;

/// <summary>Told when its menu begins to open, before anything is visible.</summary>
public interface IMenuPartOpenStart : IMenuPart
{
    void OnMenuOpenStart();
}

/// <summary>Told when its menu is fully open.</summary>
public interface IMenuPartOpenEnd : IMenuPart
{
    void OnMenuOpenEnd();
}

/// <summary>Told when its menu begins to close.</summary>
public interface IMenuPartCloseStart : IMenuPart
{
    void OnMenuCloseStart();
}

/// <summary>Told when its menu has gone.</summary>
public interface IMenuPartCloseEnd : IMenuPart
{
    void OnMenuCloseEnd();
}

/// <summary>A component that is enabled only while its menu is opening or open.</summary>
public interface IMenuPartAutoEnable : IMenuPart
{
}
