/*
 * Finds out by reflection which hooks a component type overrides and which frame order it carries.
 * FrameHooks asks for both when it files a component, and Transform asks for the mask before it
 * tells of a new parent. Of keeps the answer per type, since it depends on nothing in the
 * instance.
 */
using System.Collections.Concurrent;

namespace Engine;

/// <summary>Which optional hooks a component type has, so that the others cost nothing.</summary>
[Flags]
internal enum HookMask
{
    None = 0,
    FirstStep = 1,
    Step = 2,
    LateStep = 4,
    ParentChanged = 8,
    AppEvents = 16,
}

internal static class HookMasks
{
    private static readonly ConcurrentDictionary<Type, (HookMask Mask, int Order)> Known = new();

    public static HookMask MaskOf(Component component) => Of(component.GetType()).Mask;

    public static int OrderOf(Component component) => Of(component.GetType()).Order;

    private static (HookMask Mask, int Order) Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        var mask = HookMask.None;
        if (Has(type, nameof(Component.OnFirstStep))) mask |= HookMask.FirstStep;
        if (Has(type, nameof(Component.OnStep))) mask |= HookMask.Step;
        if (Has(type, nameof(Component.OnLateStep))) mask |= HookMask.LateStep;
        if (Has(type, nameof(Component.OnParentChanged))) mask |= HookMask.ParentChanged;
        if (Has(type, nameof(Component.OnAppPause)) || Has(type, nameof(Component.OnAppFocus)) || Has(type, nameof(Component.OnAppQuit)))
            mask |= HookMask.AppEvents;
        var order = type.GetCustomAttributes(typeof(FrameOrderAttribute), true).OfType<FrameOrderAttribute>().FirstOrDefault()?.Order ?? 0;
        return (mask, order);
    });

    private static bool Has(Type type, string hook)
    {
        // Stops below Component, whose own declarations would otherwise match. GetBaseDefinition
        // leads an override back to its first declaration, so a new virtual method that merely
        // shares the name doesn't count. RectTransform overrides OnParentChanged, for example, and
        // so gets bit 8.
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
            if (at.GetMethod(hook, System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.Public
                    | System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.DeclaredOnly) is { IsVirtual: true } method
                && method.GetBaseDefinition().DeclaringType == typeof(Component))
                return true;
        return false;
    }
}
