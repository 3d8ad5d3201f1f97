using System.Collections;

/// <summary>
/// Shows a film above everything else. The game goes on below it, but hears nothing of the player until the film is over, and its sounds
/// stay on a bus of their own.
/// </summary>
public sealed class FilmPlayer : Component
{
    public const string Film = "Film";

    private const string Template = "films/player";

    public Transform? stage;
    public Slider? progress;
    public Label? secondsLeft;
    public Button? close;

    private ModalHold? hold;
    private IDisabledBackButtonContext? backButton;
    private bool isClosed;

    public static bool IsPlaying { get; private set; }

    /// <summary>The film is a template whose animator has a state of this class's <see cref="Film"/>; it lasts as long as that.</summary>
    public static void Show(string film, float secondsBeforeClose, Action onEnded)
    {
        var player = Instantiate(Resources.Load<GameObject>(Template)).GetComponent<FilmPlayer>()!;
        SceneManager.KeepAcrossLoads(player.GameObject);
        player.StartRoutine(player.Play(film, secondsBeforeClose, onEnded));
    }

    protected override void OnCreated() => close!.Clicked += () => isClosed = true;

    protected override void OnDestroyed() => GiveBack();

    private IEnumerator Play(string film, float secondsBeforeClose, Action onEnded)
    {
        IsPlaying = true;
        hold = new ModalHold(Transform, nameof(FilmPlayer));
        backButton = VexoApplication.Instance?.RetainDisableBackButtonHandler();
        var animator = Instantiate(Resources.Load<GameObject>(film), stage).GetComponent<Animator>()!;
        animator.UsesRealTime = true;
        animator.Play(Film);
        var length = animator.States.Find(Film)!.Clip.Length;
        BatteryOptimizer.WakeUp(length);
        for (var time = 0f; time < length && !isClosed; time += Clock.RealDelta)
        {
            progress!.Value = time / length;
            secondsLeft!.Text = $"{MathF.Ceiling(length - time)}";
            close!.GameObject.SetActive(time >= secondsBeforeClose);
            yield return null;
        }
        GiveBack();
        Destroy(GameObject);
        onEnded();
    }

    private void GiveBack()
    {
        hold?.Release();
        VexoApplication.Instance?.ReleaseDisableBackButtonHandler(backButton);
        (hold, backButton, IsPlaying) = (null, null, false);
    }
}
