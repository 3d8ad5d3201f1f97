/// <summary>Plays the source on its own object, unless the player wants silence.</summary>
public class SoundFX : Component
{
    public void Play()
    {
        if (Preferences.GetInt("mute") == 0)
            GetComponent<AudioSource>()?.Play();
    }
}
