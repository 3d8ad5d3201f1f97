/// <summary>Things that share an animation may still sound unlike each other: the animation calls for the sound, and this says which.</summary>
public class OwnSound : Component
{
    public string cue = "";

    public void PlayOwnSound() => Jukebox.InstNoCreate?.PlaySFX(cue);
}
