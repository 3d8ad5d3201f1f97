/// <summary>Hangs the mesh beside it on other bones of the same names.</summary>
public class MeshToArmatureBinding : Component
{
    public Transform? newArmature;

    /// <summary>Does it once.</summary>
    public bool clickToAssign;

    public void Reassign()
    {
        if (!newArmature.Exists())
        {
            Log.Info("New armature has not been assigned", this);
            return;
        }
        Log.Info("Assingning new armature to SkinnedMeshRenderer", this);
        var bones = newArmature.GetComponentsInChildren<Transform>();
        // Each bone keeps its place in the list, because vertices refer to bones by index. Of
        // several with one name the first is taken, and a bone without a match stays.
        if (GetComponent<SkinnedMeshRenderer>() is { } mesh)
            mesh.Bones = [.. mesh.Bones.Select(bone => bones.FirstOrDefault(other => other.Name == bone.Name) ?? bone)];
    }

    protected override void OnStep()
    {
        if (clickToAssign)
            Reassign();
        // Reset even when newArmature is missing, so one click gives one try.
        clickToAssign = false;
    }
}
