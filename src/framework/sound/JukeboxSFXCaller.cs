/// <summary>Lets animations and scenes play sounds by name.</summary>
public class JukeboxSFXCaller : Component
{
    private const float FadeSeconds = 0.25f;

    public void PlaySFX(string sfxName) => Jukebox.InstNoCreate?.PlaySFX(sfxName);

    /// <summary>
    /// Each call draws a new pitch between 0.65 and 1.15. The middle of that range is 0.9, so
    /// repeats differ and lean below 1.
    /// </summary>
    public void PlaySFXWithPitchVariance(string sfxName) => Jukebox.InstNoCreate?.PlaySFX(sfxName, Chance.Range(0.65f, 1.15f));

    public void PlayLoopedSFX(string sfxName) => Jukebox.InstNoCreate?.PlaySFXLoop(sfxName);

    public void StopSFX(string sfxName) => Jukebox.InstNoCreate?.FadeOutSFX(sfxName, FadeSeconds);
}
