namespace Jorn.V1_1;

public static class LayerHelper
{
    public static void SetLayerRecursively(GameObject target, int layer) => SceneHelper.SetLayerRecursively(target, layer);

    public static void SetLayerRecursively(Component component, int layer) => SetLayerRecursively(component.GameObject, layer);
}
