/*
 * Checks helpers for the object tree: path search, waking hidden objects, choosing a camera,
 * pooling copies and rotating. Tests build small trees by hand, mostly with Tree, and step the
 * host where a result is due only in a later frame. PrefabPool lends copies to PooledPrefab
 * placeholders, which show them as their children.
 */
namespace Tests.Framework;

public sealed class SceneHelperTests : IDisposable
{
    private readonly GameHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Objects_are_found_by_paths_that_match_several()
    {
        Assert.NotNull(UpdateMgr.Inst);
        var (first, second) = (Tree("A", "B"), Tree("A", "B"));
        // One match is kept across loads and the other is inactive; the search has to find both.
        SceneManager.KeepAcrossLoads(second.Root.GameObject);
        first.GameObject.SetActive(false);
        Assert.Equal([first.GameObject, second.GameObject], SceneHelper.FindGameObjectsByPath("A/B"));
        Assert.Equal("A.B", SceneHelper.FullPathName(first));
        Assert.Equal("A/B", SceneHelper.GetSearchablePathName(first));
        Assert.Equal("B", SceneHelper.GetSearchablePathName(first, first.Root));
        // The start of a relative path is left out of it, so an object relative to itself has no
        // path at all.
        Assert.Null(SceneHelper.GetSearchablePathName(first, first));

        var third = Tree("A", "B");
        // A search is remembered for the frame: the third tree matches too, but is found only
        // after the next step.
        Assert.Equal(2, SceneHelper.FindGameObjectsByPath("A/B").Length);
        host.Step();
        Assert.Contains(third.GameObject, SceneHelper.FindGameObjectsByPath("A/B"));
    }

    [Fact]
    public void A_hidden_object_can_be_initialised_without_being_seen()
    {
        var hidden = Tree("Grandparent", "Parent", "Child");
        // With the object and both its ancestors off, the component added below doesn't wake by
        // itself.
        foreach (var at in (Transform[])[hidden, hidden.Parent!, hidden.Root])
            at.GameObject.SetActive(false);
        var diary = hidden.GameObject.AddComponent<ShopScreen>();
        SceneHelper.EnsureInitialized(hidden.GameObject);
        Assert.Same(diary, ShopScreen.Inst);
        // To wake the component the helper has to switch the chain on, and it must leave each
        // level off again.
        Assert.All((Transform[])[hidden, hidden.Parent!, hidden.Root], static at => Assert.False(at.GameObject.ActiveSelf));
    }

    [Fact]
    public void The_main_camera_gives_way_to_one_that_draws_the_layer()
    {
        var main = new GameObject("main", typeof(Camera)) { Tag = Camera.MainTag }.GetComponent<Camera>()!;
        var other = new GameObject("other", typeof(Camera)).GetComponent<Camera>()!;
        main.CullingMask = 1;
        // A mask has one bit for each layer: main draws layer 0 and other draws layer 5. Layer 7
        // is drawn by neither, so the main camera is returned after all.
        other.CullingMask = 1 << 5;
        Assert.Same(main, SceneHelper.GetMainCamera());
        Assert.Same(other, SceneHelper.GetMainCamera(5));
        Assert.Same(main, SceneHelper.GetMainCamera(7));
    }

    [Fact]
    public void A_pooled_copy_is_used_again_and_none_that_died_with_its_user()
    {
        var template = new GameObject("template");
        template.SetActive(false);
        var pool = new GameObject("pool", typeof(PrefabPool));
        var (first, second) = (Placeholder(), Placeholder());
        host.Step();
        var copy = first.Children[0];
        // Disabling a placeholder returns its copy to the pool, while destroying one takes its
        // copy along. The third placeholder must therefore get the first one's copy, and the
        // fourth a living one.
        first.GetComponent<PooledPrefab>()!.Enabled = false;
        EngineObject.Destroy(second.GameObject);
        host.Step();
        var third = Placeholder();
        host.Step();
        Assert.Same(copy, third.Children.Single());
        var fourth = Placeholder();
        host.Step();
        Assert.True(fourth.Children.Single().Exists());

        Transform Placeholder()
        {
            var owner = new GameObject("placeholder");
            // No pool is assigned here; the placeholder finds it through its parent.
            owner.Transform.SetParent(pool.Transform);
            owner.AddComponent<PooledPrefab>().prefab = template.Transform;
            return owner.Transform;
        }
    }

    [Fact]
    public void A_pool_serves_those_who_wake_before_it()
    {
        var scene = new GameObject("scene");
        scene.SetActive(false);
        var (user, owner) = (new GameObject("user"), new GameObject("owner"));
        // The user is the first child and so wakes before the owner of the pool when the scene is
        // switched on. The pool has to serve it even so.
        user.Transform.SetParent(scene.Transform);
        owner.Transform.SetParent(scene.Transform);
        var placeholder = user.AddComponent<PooledPrefab>();
        (placeholder.prefab, placeholder.pool) = (new GameObject("template").Transform, owner.AddComponent<PrefabPool>());
        scene.SetActive(true);
        host.Step();
        Assert.Single(user.Transform.Children);
    }

    [Fact]
    public void What_turns_goes_on_when_it_is_shown_again()
    {
        var wheel = new GameObject("wheel");
        var rotation = wheel.AddComponent<ContainerScripts.Rotation>();
        (rotation.rotatedObject, rotation.rotationStep, rotation.rotationRate) = (wheel, 10, 10);
        host.Step();
        // The wheel carries the component that turns it, so hiding it interrupts the rotation,
        // which has to resume when the wheel is shown.
        wheel.SetActive(false);
        wheel.SetActive(true);
        host.Step(3);
        Assert.NotEqual(Quaternion.identity, wheel.Transform.LocalRotation);
    }

    /// <summary>
    /// Builds a chain in which each name is the child of the one before, and returns the deepest.
    /// At least one name is needed, or the result is null.
    /// </summary>
    private static Transform Tree(params string[] names)
    {
        Transform? at = null;
        foreach (var name in names)
        {
            var next = new GameObject(name).Transform;
            next.SetParent(at);
            at = next;
        }
        return at!;
    }
}
