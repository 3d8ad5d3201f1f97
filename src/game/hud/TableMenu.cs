/// <summary>The gear of the table with the choices below it; both are there during a game only.</summary>
public class TableMenu : Component
{
    public GameObject gear = null!;
    public GameObject choices = null!;
    public Image sound = null!;
    public Sprite soundOn = null!;
    public Sprite soundOff = null!;

    public void Toggle()
    {
        choices.SetActive(!choices.ActiveSelf);
        // The setting is read anew at each toggle, so a change made elsewhere shows when the
        // choices open.
        ShowSound();
    }

    public void OnClickSound()
    {
        if (LorvaneVexoButtons.Inst!.IsSoundOn)
            LorvaneVexoButtons.Inst.SoundOff();
        else
            LorvaneVexoButtons.Inst.SoundOn();
        ShowSound();
    }

    public void OnClickQuit()
    {
        choices.SetActive(false);
        // The gear follows isInGame, but quitting needs isPlayingGame; when only the first holds,
        // the click just closes the choices.
        if (Lorvane.Inst is { isPlayingGame: true })
            LorvaneVexoButtons.Inst!.QuitGame();
    }

    protected override void OnStep()
    {
        var isInGame = Lorvane.Inst is { isInGame: true };
        // Goes on only when the gear's state differs from the game's, so choices opened during a
        // game aren't closed again at the next step.
        if (gear.ActiveSelf == isInGame)
            return;
        gear.SetActive(isInGame);
        choices.SetActive(false);
    }

    private void ShowSound() => sound.Sprite = LorvaneVexoButtons.Inst!.IsSoundOn ? soundOn : soundOff;
}
