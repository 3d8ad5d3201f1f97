/// <summary>Plays the source on its own object, unless the player wants silence.</summary>
public class SoundFX : Component
{
    public void Play()
    {
        if (Jukebox.IsAudible)
            GetComponent<AudioSource>()?.Play();
    }
}
