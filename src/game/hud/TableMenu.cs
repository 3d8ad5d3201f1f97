/// <summary>The choices below the gear of the table.</summary>
public class TableMenu : Component
{
    public GameObject choices = null!;
    public Image sound = null!;
    public Sprite soundOn = null!;
    public Sprite soundOff = null!;

    public void Toggle()
    {
        choices.SetActive(!choices.ActiveSelf);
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
        if (Lorvane.Inst is { isPlayingGame: true })
            LorvaneVexoButtons.Inst!.QuitGame();
    }

    private void ShowSound() => sound.Sprite = LorvaneVexoButtons.Inst!.IsSoundOn ? soundOn : soundOff;
}
