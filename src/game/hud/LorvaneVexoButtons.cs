/*
 * Carries out the menu's actions during a game: quitting, sound, feedback and buying tokens, and
 * it also decides whether the window may close. Both ways of leaving a running game go through
 * LossAversion, whose answer says whether to play on. Quitting from the menu raises an event for
 * the game's owner to handle, while closing the window ends the application. The first living
 * instance registers for the closing event and removes itself when destroyed. The sound choice is
 * kept in the preferences.
 */
using System.Collections;

/// <summary>The actions of the menu during a game.</summary>
public class LorvaneVexoButtons : Component
{
    /// <summary>
    /// The stored value is inverted against soundOn: 0 means sound on, 1 means muted.
    /// </summary>
    private const string Mute = "mute";

    private bool soundOn = true;
    private IPlayerServices? playerServices;
    /// <summary>
    /// Set once a close attempt has been held back, so that the next one goes through.
    /// </summary>
    private bool wasAskedToStay;

    /// <summary>The player has confirmed leaving the running game.</summary>
    public event Action? onForfeitGameClicked;

    public static LorvaneVexoButtons? Inst { get; protected set; }

    private static IJukeboxWrapper Sound => Services.Of<IJukeboxWrapper>();

    public void QuitGame(Dispatcher? sender = null) => LossAversion.Ask(playOn =>
    {
        if (!playOn)
            onForfeitGameClicked?.Invoke();
    });

    public void SoundOn(Dispatcher? sender = null)
    {
        soundOn = true;
        Sound.SoundEnabled = true;
        // Reads the value back from the jukebox, so music follows whatever state the sound really
        // took.
        Sound.MusicEnabled = Sound.SoundEnabled;
        // Comes after enabling, so that music that was asked for during the mute can be heard now;
        // the next call lifts the pause set by SoundOff.
        Sound.PlayLastAttemptedMusic();
        Sound.PauseMusic(false);
        Preferences.SetInt(Mute, 0);
    }

    public void SoundOff(Dispatcher? sender = null)
    {
        soundOn = false;
        Sound.SoundEnabled = false;
        Sound.MusicEnabled = Sound.SoundEnabled;
        Sound.PauseMusic(true);
        Preferences.SetInt(Mute, 1);
    }

    public void OnFeedbackClicked(Dispatcher? sender = null)
    {
        var support = Services.Of<ILorvaneHelpshift>();
        // Without the support service, feedback goes to the player services. With it, an unread
        // message comes before the FAQs, so the player sees the answer first.
        if (!support.IsEnabled)
            playerServices?.ShowFeedback("faq-feedback");
        else if (support.HasUnreadMessage)
            support.ShowConversation();
        else
            support.ShowFAQs();
    }

    public void ShowBuyTokensDialog(Dispatcher? sender = null) => CoinsPurchaseUI.Inst.OrNull()?.ShowStore("vexo_menu");

    protected override void OnCreated()
    {
        // A second instance stops here: it gets no player services and does not listen for
        // closing.
        if (Inst.Exists())
            return;
        Inst = this;
        playerServices = Locator.Inst.GetRequiredService<IPlayerServices>();
        Application.Closing += TryClose;
    }

    protected override void OnFirstStep()
    {
        UpdateMgr.Inst.StartSequence(WaitOneFrame(), SequenceType.RealTime);
        soundOn = Preferences.GetInt(Mute) == 0;

        static IEnumerator WaitOneFrame()
        {
            yield return null;
        }
    }

    protected override void OnDestroyed()
    {
        Application.Closing -= TryClose;
        if (Inst == this)
            Inst = null;
    }

    /// <summary>
    /// Who closes the window gives up a running game, so he is asked. One that has just ended is counted first. Who closes it again means it.
    /// </summary>
    private bool TryClose()
    {
        // True lets the window close. As && binds tighter than ||, the last part reads: neither
        // playing nor counting. A game that is still counting is therefore held back although play
        // has ended.
        if (wasAskedToStay || Lorvane.Inst.OrNull() is not { } game || !game.isPlayingGame && !game.IsCounting)
            return true;
        wasAskedToStay = true;
        if (game.IsCounting)
        {
            // The flag stays set on this path, so closing again during the count returns true and
            // does not wait for it.
            game.QuitWhenCounted();
            return false;
        }
        // Who explains something silences Escape, which answers here.
        LorvaneFtueView.Inst.OrNull()?.ResumeBackButton_Ftue();
        FtueDialogUIView.Inst.OrNull()?.ResumeBackButton_Ftue();
        LossAversion.Ask(playOn =>
        {
            // The question has been answered, so a player who stays is asked again at his next
            // attempt.
            wasAskedToStay = false;
            if (!playOn)
                Application.Quit();
        });
        // The answer comes later through the callback, so this attempt is refused for now.
        return false;
    }
}
