/// <summary>Scenes of one location, grouped for their authors.</summary>
[Serializable]
public class SceneryCategory
{
    public string name = "location";
    public Scenery[] scenes = [];
}

/// <summary>One look of a scenery: a time of day, seen by one camera.</summary>
[Serializable]
public class Scenery
{
    public string name = "";

    /// <summary>Lies underneath; no name for none.</summary>
    public string parentSceneName = "";
    public string bgmID = "";
    public LorvaneGetAways.GetAwayID ID;
    public GameObject?[] objectsToShow = [];
    public GameObject?[] objectsToHide = [];

    /// <summary>With all below them, they get the materials.</summary>
    public GameObject?[] objectsToChange = [];
    public MaterialEntry[] materialChanges = [];
    public EngineImageColorEntry[] colorChanges = [];
    public Fog fog = new();

    /// <summary>The main camera takes its place and view.</summary>
    public Camera? camera;
}

[Serializable]
public class MaterialEntry
{
    public Material? fromMaterial;
    public Material? toMaterial;
}

[Serializable]
public class EngineImageColorEntry
{
    public Graphic? image;
    public Color toColor = Color.white;
}

/// <summary>The fog of a look. It stays until a look brings another one.</summary>
[Serializable]
public class Fog
{
    public bool fogSettingsEnabled;
    public bool fogEnable = true;
    public Color fogColor = new(0.98824f, 0.73056f, 0.71696f);
    public FogMode fogMode = FogMode.ExponentialSquared;
    public float fogDensity = 0.0035f;
    public float linearFogStart;
    public float linearFogEnd = 300;
}
