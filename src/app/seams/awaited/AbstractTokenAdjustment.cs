/// <summary>A change of the player's coins, with its reasons.</summary>
[NotBuilt]
public abstract class AbstractTokenAdjustment
{
    public long delta;
}
