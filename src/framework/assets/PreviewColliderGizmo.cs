/// <summary>Shows authors where touches land; nothing in the game.</summary>
public class PreviewColliderGizmo : Component
{
    public bool showCubes = true;
    public string iconName = "";
}

/// <summary>Shows authors how far meshes reach; nothing in the game.</summary>
public class PreviewMeshBoundsGizmo : Component
{
    public bool showMeshBounds = true;
    public bool showRendererBounds = true;
    public string iconName = "";
}
