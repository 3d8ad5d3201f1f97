/// <summary>A value that may be missing, without the checks of the language's own.</summary>
public readonly struct FastNullable<T>(T value)
{
    public readonly T Value = value;
    public readonly bool HasValue = true;

    public static implicit operator FastNullable<T>(T value) => new(value);

    public static implicit operator T(FastNullable<T> nullable) => nullable.Value;
}
