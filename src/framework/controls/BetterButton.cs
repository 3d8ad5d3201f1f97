namespace Jorn.V1_1;

/// <summary>The game's button.</summary>
[NotBuilt]
public partial class BetterButton : Selectable
{
    public string VersionCheckKey = "";
    public bool clickExtraSize = true;
    public GameObject[] enabledGroup = [];
    public GameObject[] disabledGroup = [];

    public bool Press() => false;

    public void EnableButton()
    {
    }

    public void DisableButton()
    {
    }

    public static class Statics
    {
        public static float barrierWaitTimeout = 6;
    }
}
