/// <summary>Fades the theme in and out.</summary>
[NotBuilt]
public partial class MusicManager : Component
{
    public void PlayMusic()
    {
    }

    public void StopMusic()
    {
    }
}
