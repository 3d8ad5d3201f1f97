/// <summary>
/// Holds the pieces of data that a character state is made of: an animation with its optional
/// placing, a sound with its delay, and the wait before a state plays. The read-only interfaces
/// hand on the values of the serialized fields; only the wait is worked out, on each request.
/// </summary>
public interface ICharacterAnimInfo
{
    string AnimName { get; }

    bool OverrideCharacterPosition { get; }

    bool OverrideCharacterScale { get; }

    bool OverrideCharacterRotation { get; }

    Vector3 CharacterPosition { get; }

    Vector3 CharacterScale { get; }

    /// <summary>In degrees.</summary>
    Vector3 CharacterRotation { get; }
}

/// <summary>A state of the animator, and where the character stands in it if not where it is.</summary>
[Serializable]
public class CharacterAnimInfo : ElementWithInspectorName, ICharacterAnimInfo
{
    public string animName = "";
    /// <summary>
    /// Each of the three flags works alone; without it the controller ignores the matching value
    /// below.
    /// </summary>
    public bool overrideCharacterPosition;
    public bool overrideCharacterScale;
    public bool overrideCharacterRotation;
    public Vector3 characterPosition;
    /// <summary>
    /// One rather than zero, so that switching on the override alone does not shrink the character
    /// to nothing.
    /// </summary>
    public Vector3 characterScale = Vector3.one;
    public Vector3 characterRotation;

    public string AnimName => animName;

    public bool OverrideCharacterPosition => overrideCharacterPosition;

    public bool OverrideCharacterScale => overrideCharacterScale;

    public bool OverrideCharacterRotation => overrideCharacterRotation;

    public Vector3 CharacterPosition => characterPosition;

    public Vector3 CharacterScale => characterScale;

    public Vector3 CharacterRotation => characterRotation;
}

public interface ICharacterSfxInfo
{
    string SfxName { get; }

    float SfxDelay { get; }
}

[Serializable]
public class CharacterSfxInfo : ElementWithInspectorName, ICharacterSfxInfo
{
    public string sfxName = "";
    public float sfxDelay;

    public string SfxName => sfxName;

    public float SfxDelay => sfxDelay;
}

/// <summary>How long a character waits first.</summary>
[Serializable]
public class CharacterStateDelayInfo
{
    public bool setRandomDelay;
    public float minRandomDelay;
    public float maxRandomDelay = 1;
    public bool setCustomDelay;
    public float customDelay;

    /// <summary>
    /// A custom delay wins over a random one, and with neither flag there is no wait: both flags
    /// with a customDelay of 2 give 2.
    /// </summary>
    public float GetDelay() => setCustomDelay ? customDelay : setRandomDelay ? Chance.Range(minRandomDelay, maxRandomDelay) : 0;
}
