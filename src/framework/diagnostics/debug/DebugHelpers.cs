/// <summary>Writes down each time that its object is switched on or off.</summary>
public class DebugOnActiveToggle : Component
{
    protected override void OnEnabled() => Log.Info($"{Name} enabled");

    protected override void OnDisabled() => Log.Info($"{Name} disabled");
}

/// <summary>Lets go of the materials that only development draws with.</summary>
public class DebugShaders : Component
{
    public Data data = new();
    public int vertexCountTarget = 10000;
    public int triangleCountTarget = 12000;
    public Material? solidSurfaceMaterial;

    protected override void OnCreated()
    {
        foreach (var shader in new[]
            { data.shaderWithZ, data.shaderWithoutZ, data.shaderNormals, data.shaderUVs, data.shaderAlbedo, data.shaderColor, data.shaderColorized })
            if (shader.Exists())
                Resources.Unload<Material>(shader.Name);
        Resources.Unload<Material>("Diffuse");
        Resources.Unload<Material>("VertexLit");
    }

    [Serializable]
    public class Data
    {
        public Material? shaderWithZ;
        public Material? shaderWithoutZ;
        public Material? shaderNormals;
        public Material? shaderUVs;
        public Material? shaderAlbedo;
        public Material? shaderColor;
        public Material? shaderColorized;
    }
}

/// <summary>Changes the speed of time in development only.</summary>
public class DebugTimeControl : Component
{
    public float timeScale = 1;

    protected override void OnCreated() => Destroy(this);
}

/// <summary>Shows the frame rate in builds for profiling only.</summary>
public class FPSInProfileBuild : Component
{
    protected override void OnFirstStep() => Destroy(GameObject);
}

/// <summary>Keeps who wants to draw debug controls. Nobody calls them.</summary>
public class OnGUICaller : Component
{
    [NotStored]
    public List<(Component Caller, Action Action)> calls = [];

    public static void Register(Component? caller, Action? onGUIAction)
    {
        if (caller.Exists() && onGUIAction != null)
            caller.GameObject.GetOrAddComponent<OnGUICaller>().calls.Add((caller, onGUIAction));
    }
}
