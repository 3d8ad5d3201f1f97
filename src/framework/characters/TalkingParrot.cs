/// <summary>
/// The game's face. He watches what the player taps, tells new words with beak and wing while he looks at them, and else looks at the player.
/// </summary>
public class TalkingParrot : Component
{
    private const float GlanceTime = 1.2f;
    private const float LetterTime = 0.045f;
    private const float LongestSpeech = 4;

    /// <summary>How far a pupil moves in its eye.</summary>
    private static readonly Vector2 Reach = new(6, 7);

    public RectTransform? leftPupil;
    public RectTransform? rightPupil;

    /// <summary>What his bubble says.</summary>
    public Label? words;

    public bool cheers;
    public bool comforts;

    private Animator? animator;
    private string told = "";
    private string mood = "";
    private float speechLeft;
    private float glanceLeft;
    private Vector2 tapped;

    protected override void OnCreated() => animator = GetComponent<Animator>();

    /// <summary>What he said before he left may be said again.</summary>
    protected override void OnDisabled() => (told, mood, speechLeft) = ("", "", 0);

    protected override void OnStep()
    {
        speechLeft -= Clock.Delta;
        glanceLeft -= Clock.Delta;
        Listen();
        foreach (var touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began)
                (tapped, glanceLeft) = (touch.Position, GlanceTime);
        ShowMood(comforts ? "Comfort" : cheers ? "Cheer" : speechLeft > 0 ? "Tell" : "Idle");
        Look();
    }

    private void Listen()
    {
        if (!words.Exists() || !words.GameObject.ActiveInHierarchy || words.Text == told)
            return;
        told = words.Text;
        speechLeft = MathF.Min(told.Length * LetterTime, LongestSpeech);
    }

    private void ShowMood(string next)
    {
        animator!.SetBool("speaks", speechLeft > 0);
        if (next == mood)
            return;
        mood = next;
        animator.Play(next, 0);
    }

    private void Look()
    {
        if (!leftPupil.Exists() || !rightPupil.Exists())
            return;
        var direction = Vector2.zero;
        if (Target() is { } target
            && ScreenSpace.TryGetLocalPoint(leftPupil.Parent!, target, GetComponentInParent<Canvas>(true)?.EventCamera, out var seen))
            direction = seen;
        var aim = direction / (direction.magnitude + 40) * Reach;
        var place = Vector2.Lerp(leftPupil.AnchoredPosition, aim, MathF.Min(1, Clock.Delta * 14));
        (leftPupil.AnchoredPosition, rightPupil.AnchoredPosition) = (place, place);
    }

    /// <summary>The pixel that he looks at; none means the player.</summary>
    private Vector2? Target()
    {
        if (glanceLeft > 0)
            return tapped;
        if (speechLeft <= 0 || words?.Transform is not RectTransform bubble)
            return null;
        var (low, high) = ScreenSpace.CornersOf(bubble);
        return (low + high) / 2;
    }
}
