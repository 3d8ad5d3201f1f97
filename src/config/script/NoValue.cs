namespace Jorn.V1_1;

/// <summary>What a script, a call or a conversion leaves when it yields nothing. Null is a value, this is none.</summary>
public sealed class NoValue
{
    public static readonly NoValue Inst = new();

    private NoValue()
    {
    }

    public override string ToString() => nameof(NoValue);
}
