/// <summary>A finger that taps where the player should.</summary>
public class FtueFingerTapManager : Component
{
    public static readonly List<FtueFingerTapManager> allFtueFingerUIControllers = [];

    [OptionalReference]
    public Animator? fingerTapAnimator;

    [OptionalReference]
    public GameObject? fingerTapObject;
    public string locationContext = "";

    public void SetLocationContext(string context) => locationContext = context;

    public void ShowFinger()
    {
        fingerTapObject.OrNull()?.SetActive(true);
        AnimatorHelper.PlayAnimation(fingerTapAnimator, "Tutorial_finger_start");
    }

    public void HideFinger() => fingerTapObject.OrNull()?.SetActive(false);

    public bool IsShowingFinger() => fingerTapObject is { ActiveSelf: true };

    protected override void OnEnabled()
    {
        allFtueFingerUIControllers.Add(this);
        HideFinger();
    }

    protected override void OnDisabled() => allFtueFingerUIControllers.Remove(this);
}
