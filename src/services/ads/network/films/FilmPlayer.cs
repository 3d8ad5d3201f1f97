using System.Collections;
using Brontal.Ads;

/// <summary>
/// Shows a film above everything else. The game goes on below it, but hears nothing of the player until the film is over, and its sounds
/// stay on a bus of their own.
/// </summary>
public sealed class FilmPlayer : Component
{
    public const string Film = "Film";

    private const float FadeTime = 0.25f;
    private const string Template = "films/player";

    public CanvasGroup? curtain;
    public Transform? stage;
    public Slider? progress;
    public Label? secondsLeft;
    public Button? close;

    private ModalHold? hold;
    private IDisabledBackButtonContext? backButton;
    private bool isClosed;

    public static bool IsPlaying { get; private set; }

    /// <summary>The film is a template whose animator has a state of this class's <see cref="Film"/>; it lasts as long as that.</summary>
    /// <exception cref="ContentException">Something in the film is wrong.</exception>
    public static void Show(string film, float secondsBeforeClose, Action onEnded)
    {
        var (own, shown) = (Resources.Load<GameObject>(Template), Resources.Load<GameObject>(film));
        var player = Instantiate(own).GetComponent<FilmPlayer>()!;
        SceneManager.KeepAcrossLoads(player.GameObject);
        var animator = Instantiate(shown, player.stage).GetComponent<Animator>()!;
        player.StartRoutine(player.Play(animator, secondsBeforeClose, onEnded));
    }

    protected override void OnCreated() => close!.Clicked += () => isClosed = true;

    protected override void OnDestroyed() => GiveBack();

    private IEnumerator Play(Animator film, float secondsBeforeClose, Action onEnded)
    {
        IsPlaying = true;
        AudioListener.SetVolume(AudioBus.Films, 1);
        hold = new ModalHold(Transform, nameof(FilmPlayer));
        backButton = VexoApplication.Instance?.RetainDisableBackButtonHandler();
        foreach (var actor in film.GetComponentsInChildren<Animator>(true))
            actor.UsesRealTime = true;
        var length = FilmNetwork.Seconds ?? film.States.Find(Film)!.Clip.Length;
        BatteryOptimizer.WakeUp(length);
        yield return null;
        for (var time = 0f; time < length && !isClosed; time += Clock.RealDelta)
        {
            progress!.Value = time / length;
            curtain!.Alpha = Math.Clamp(Math.Min(time, length - time) / FadeTime, 0, 1);
            secondsLeft!.Text = $"{MathF.Ceiling(length - time)}";
            close!.GameObject.SetActive(time >= secondsBeforeClose);
            yield return null;
        }
        AudioListener.SetVolume(AudioBus.Films, 0, FadeTime);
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
