/// <summary>A finger that taps where the player should.</summary>
[NotBuilt]
public partial class FtueFingerTapManager : Component
{
    public void ShowFinger()
    {
    }

    public void HideFinger()
    {
    }
}
