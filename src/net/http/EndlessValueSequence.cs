namespace Halcyra.Networking;

public interface IEndlessValueSequence
{
    float GetNextValue();
}

/// <summary>Goes from one value to another in steps, and stays there.</summary>
public sealed class EndlessValueSequence(float startValue, float endValue, float delta) : IEndlessValueSequence
{
    private readonly int direction = Math.Sign(endValue - startValue);
    private float next = startValue;

    public float GetNextValue()
    {
        if (next * direction >= endValue * direction)
            return endValue;
        var value = next;
        next += Math.Abs(delta) * direction;
        return value;
    }
}
