namespace Jorn.V1_0;

/// <summary>A sound that a view names for those who play it.</summary>
[Serializable]
public class euSFX
{
    public string soundName = "";
    public float pitch = 1;
}
