/// <summary>A finger that taps where the player should.</summary>
public class FtueFingerTapManager : Component
{
    public static readonly List<FtueFingerTapManager> allFtueFingerUIControllers = [];

    [OptionalReference]
    public Animator? fingerTapAnimator;

    [OptionalReference]
    public GameObject? fingerTapObject;

    /// <summary>Keeps the shade away from it.</summary>
    [OptionalReference]
    public GameObject? light;
    public string locationContext = "";

    public void SetLocationContext(string context) => locationContext = context;

    public void ShowFinger()
    {
        SetShown(true);
        AnimatorHelper.PlayAnimation(fingerTapAnimator, "Tutorial_finger_start");
    }

    public void HideFinger() => SetShown(false);

    public bool IsShowingFinger() => fingerTapObject is { ActiveSelf: true };

    protected override void OnEnabled()
    {
        allFtueFingerUIControllers.Add(this);
        HideFinger();
    }

    protected override void OnDisabled() => allFtueFingerUIControllers.Remove(this);

    private void SetShown(bool isShown)
    {
        fingerTapObject.OrNull()?.SetActive(isShown);
        light.OrNull()?.SetActive(isShown);
    }
}
