/// <summary>Plays and blends the older animations of characters.</summary>
[NotBuilt]
public partial class AnimationPlayer : Component
{
    public TimeCategory timeType;

    public void SetTo(string name)
    {
    }

    public void BlendTo(string stateName)
    {
    }
}
