/// <summary>Each kind of animal has its own call, which is higher the younger it is. Its animations say when.</summary>
public class AnimalVoice : Component
{
    /// <summary>At play an animal is mostly silent, or six of them would never stop.</summary>
    private const float Talkativeness = 0.3f;

    public string call = "";
    public float pitch = 1;

    public void Speak() => Jukebox.InstNoCreate?.PlaySFX(call, pitch * Chance.Range(0.94f, 1.06f));

    public void Mutter()
    {
        if (Chance.Range(0f, 1f) < Talkativeness)
            Speak();
    }
}
