/// <summary>The sound of the first form's buttons, which are pressed before the game's sounds are there.</summary>
public sealed class PrivacyAudioManager : Component
{
    public AudioSource? Audio;

    public void PlayButtonDownSound()
    {
        if (Jukebox.IsAudible)
            Audio!.Play();
    }

    protected override void OnCreated()
    {
        foreach (var button in GetComponentsInChildren<BetterButton>(true))
            button.onClickStarted.Add(PlayButtonDownSound);
    }
}
