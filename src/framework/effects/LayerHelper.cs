namespace Jorn.V1_1;

public static class LayerHelper
{
    public static void SetLayerRecursively(GameObject target, int layer)
    {
        target.Layer = layer;
        foreach (var child in target.Transform.Children)
            SetLayerRecursively(child.GameObject, layer);
    }

    public static void SetLayerRecursively(Component component, int layer) => SetLayerRecursively(component.GameObject, layer);
}
