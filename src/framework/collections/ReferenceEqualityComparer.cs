using System.Runtime.CompilerServices;

/// <summary>Tells objects apart by identity, whatever their class thinks of equality.</summary>
public sealed class ReferenceEqualityComparer<T> : IEqualityComparer<T> where T : class
{
    public static readonly ReferenceEqualityComparer<T> Inst = new();

    public bool Equals(T? a, T? b) => ReferenceEquals(a, b);

    public int GetHashCode(T obj) => RuntimeHelpers.GetHashCode(obj);
}
