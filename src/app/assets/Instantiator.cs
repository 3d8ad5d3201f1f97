/// <summary>Builds its children when its object wakes, and goes.</summary>
public sealed class Instantiator : Component
{
    public SpawnInfo[] children = [];

    /// <summary>The children take this object's place below its parent.</summary>
    public bool deleteSelf;
    public bool childrenInheritLayer;

    protected override void OnCreated()
    {
        foreach (var child in children)
            Spawn(child);
        children = [];
        if (deleteSelf)
            Destroy(GameObject);
        else
            Destroy(this);
    }

    /// <summary>
    /// Places one child relative to this object, and only then moves it up if this object is to go.
    /// </summary>
    private void Spawn(SpawnInfo info)
    {
        // An entry without a prefab makes an empty object.
        var made = info.prefab.Exists() ? Instantiate(info.prefab, Transform) : new GameObject();
        // The entry's own name wins, and an empty one takes the prefab's. Without a prefab the
        // name is used even when empty.
        made.Name = info.name.Length > 0 || !info.prefab.Exists() ? info.name : info.prefab.Name;
        // The local values below are meant relative to this object, so it has to be the parent
        // when they are set.
        made.Transform.SetParent(Transform, false);
        made.Transform.LocalPosition = info.localPosition;
        made.Transform.LocalRotation = info.localRotation;
        made.Transform.LocalScale = info.localScale;
        if (childrenInheritLayer)
            made.Layer = GameObject.Layer;
        // Kept below this object, the child would be destroyed with it. Passing true keeps its
        // place in the world: under an unturned, unscaled object at x 5, a child at local x 1
        // stays at x 6.
        if (deleteSelf)
            made.Transform.SetParent(Transform.Parent, true);
    }

    [Serializable]
    public class SpawnInfo
    {
        public string name = "";
        public GameObject? prefab;
        public Vector3 localPosition;
        public Quaternion localRotation = Quaternion.identity;
        public Vector3 localScale = Vector3.one;
    }
}
