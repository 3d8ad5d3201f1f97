/// <summary>Takes its object away after a while.</summary>
public class AutoDestroy : Component
{
    public float DestroyTime = 1;

    protected override void OnFirstStep() => Destroy(GameObject, DestroyTime);
}
