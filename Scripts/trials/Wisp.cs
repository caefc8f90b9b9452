/*
 * Holds small value types and records that differ in how they name and store their data, and a
 * class whose methods return fixed samples of them.
 */
namespace Testing.Wisp;

// Small records on which the developers try out how data is written and read.

public record struct Aaa(int a, int aa);

public record struct Bbb(int _b, int _bb);

public record struct Ccc(int C, int Cc);

/// <summary>
/// The parameters only fill the fields of the same names; D and Dd read the fields, so a later
/// write to d shows in D.
/// </summary>
public struct Ddd(int d, int dd)
{
    public int d = d;
    public int dd = dd;

    public readonly int D => d;
    public readonly int Dd => dd;
}

/// <summary>
/// As a record, two cars are equal when brand, model and colour all agree.
/// </summary>
public sealed record Car(Car.EBrand Brand, Car.EModel Model, Car.EColor Color)
{
    public enum EBrand
    {
        Brand1 = 0,
        Brand2 = 1,
    }

    public enum EModel
    {
        Model1 = 0,
        Model2 = 1,
    }

    public enum EColor
    {
        Red = 0,
        Green = 1,
        Blue = 2,
    }

    public bool IsRed() => Color == EColor.Red;
}

public sealed record Stage(int Index);

public sealed class AI
{
    public Car[] A() => [];

    public Car[] B() => [];

    public Stage C() => new(1);

    public Stage[] D() => [new Stage(0)];

    public int E() => 3;

    public int F() => 3;
}
