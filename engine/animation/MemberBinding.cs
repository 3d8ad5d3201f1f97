using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A member of one live component that clips and tweens move: a number, vector, colour, switch or picture, as up to four numbers.
/// Reading and writing go through compiled calls and make no garbage.
/// </summary>
public abstract class MemberBinding
{
    private const BindingFlags AnyCase = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;

    /// <summary>Short names for what every object has.</summary>
    private static readonly Dictionary<string, string> Places = new()
    {
        ["position"] = nameof(Transform.LocalPosition),
        ["rotation"] = nameof(Transform.LocalEulerAngles),
        ["scale"] = nameof(Transform.LocalScale),
        ["anchored"] = nameof(RectTransform.AnchoredPosition),
        ["size"] = nameof(RectTransform.SizeDelta),
        ["anchorMin"] = nameof(RectTransform.AnchorMin),
        ["anchorMax"] = nameof(RectTransform.AnchorMax),
        ["pivot"] = nameof(RectTransform.Pivot),
        ["offsetMin"] = nameof(RectTransform.OffsetMin),
        ["offsetMax"] = nameof(RectTransform.OffsetMax),
    };

    /// <summary>How many numbers the member has; 0 for a picture.</summary>
    public abstract int Count { get; }

    /// <summary>Whether values between two others make sense.</summary>
    public virtual bool Blends => true;

    public abstract Vector4 Read();

    public abstract void Write(Vector4 value);

    /// <summary>The picture or other asset, where the member holds one.</summary>
    public virtual object? Asset
    {
        get => null;
        set { }
    }

    /// <summary>
    /// Finds a member by its short name (see the table above), else by the name of a public property or stored field, on the first component
    /// that has it. "active" is the object's own switch, "alpha" the opacity of the object with all below it.
    /// </summary>
    public static MemberBinding? Find(GameObject target, string member, string? component = null)
    {
        if (component == null && member == "active")
            return new SwitchBinding(() => target.ActiveSelf, target.SetActive);
        if (component == null && Places.TryGetValue(member, out var place))
        {
            var binding = Bind(target.Transform, place);
            return member == "rotation" ? new AnglesBinding(binding!) : binding;
        }
        return FindOnComponents(target, member, component) ?? (component == null && member == "alpha" ? MakeAlpha(target) : null);
    }

    /// <summary>A lone picture fades by its colour; what has children gets a group that fades them together.</summary>
    private static MemberBinding? MakeAlpha(GameObject target)
    {
        if (target.Transform is RectTransform { ChildCount: > 0 })
            return Bind(target.AddComponent<CanvasGroup>(), "alpha");
        return FindOnComponents(target, "color", null) is { Count: 4 } color ? new PartBinding(color, 3) : null;
    }

    private static MemberBinding? FindOnComponents(GameObject target, string member, string? component)
    {
        foreach (var candidate in target.Components)
            if (!candidate.IsDestroyed && (component == null ? candidate is not Transform : candidate.GetType().Name == component)
                && Bind(candidate, member) is { } found)
                return found;
        return null;
    }

    private static MemberBinding? Bind(Component owner, string name)
    {
        if (owner.GetType().GetProperty(name, AnyCase) is { CanRead: true, SetMethod.IsPublic: true } property)
            return Make(property.PropertyType, property.GetMethod!, property.SetMethod!, owner);
        var field = FieldCalls.Find(owner.GetType(), name);
        return field == null ? null : Make(field.Type, field.Get, field.Set, owner);
    }

    private static MemberBinding? Make(Type type, MethodInfo get, MethodInfo set, object owner)
    {
        if (type == typeof(float)) return Numbers<float>();
        if (type == typeof(Vector2)) return Numbers<Vector2>();
        if (type == typeof(Vector3)) return Numbers<Vector3>();
        if (type == typeof(Vector4)) return Numbers<Vector4>();
        if (type == typeof(Color)) return Numbers<Color>();
        if (type == typeof(int)) return new WholeBinding(Getter<int>(), Setter<int>());
        if (type == typeof(bool)) return new SwitchBinding(Getter<bool>(), Setter<bool>());
        if (type == typeof(Sprite)) return new AssetBinding<Sprite>(Getter<Sprite?>(), Setter<Sprite?>());
        return null;

        NumbersBinding<T> Numbers<T>() where T : unmanaged => new(Getter<T>(), Setter<T>());
        Func<T> Getter<T>() => get.CreateDelegate<Func<T>>(owner);
        Action<T> Setter<T>() => set.CreateDelegate<Action<T>>(owner);
    }

    /// <summary>Members that are nothing but up to four floats in a row.</summary>
    private sealed class NumbersBinding<T>(Func<T> get, Action<T> set) : MemberBinding where T : unmanaged
    {
        public override int Count => Unsafe.SizeOf<T>() / sizeof(float);

        public override Vector4 Read()
        {
            var value = default(Vector4);
            Unsafe.As<Vector4, T>(ref value) = get();
            return value;
        }

        public override void Write(Vector4 value) => set(Unsafe.As<Vector4, T>(ref value));
    }

    /// <summary>Angles from -180 to 180, so that what blends from a little left to a little right doesn't turn all the way round.</summary>
    private sealed class AnglesBinding(MemberBinding angles) : MemberBinding
    {
        public override int Count => angles.Count;

        public override Vector4 Read()
        {
            var value = angles.Read();
            for (var i = 0; i < Count; i++)
                if (value[i] > 180)
                    value[i] -= 360;
            return value;
        }

        public override void Write(Vector4 value) => angles.Write(value);
    }

    private sealed class PartBinding(MemberBinding whole, int part) : MemberBinding
    {
        public override int Count => 1;

        public override Vector4 Read() => new(whole.Read()[part], 0, 0, 0);

        public override void Write(Vector4 value)
        {
            var all = whole.Read();
            all[part] = value.x;
            whole.Write(all);
        }
    }

    private sealed class WholeBinding(Func<int> get, Action<int> set) : MemberBinding
    {
        public override int Count => 1;

        public override Vector4 Read() => new(get(), 0, 0, 0);

        public override void Write(Vector4 value) => set((int)MathF.Round(value.x));
    }

    private sealed class SwitchBinding(Func<bool> get, Action<bool> set) : MemberBinding
    {
        public override int Count => 1;

        public override bool Blends => false;

        public override Vector4 Read() => new(get() ? 1 : 0, 0, 0, 0);

        public override void Write(Vector4 value)
        {
            if (get() != value.x > 0.5f)
                set(value.x > 0.5f);
        }
    }

    private sealed class AssetBinding<T>(Func<T?> get, Action<T?> set) : MemberBinding where T : class
    {
        public override int Count => 0;

        public override bool Blends => false;

        public override object? Asset
        {
            get => get();
            set
            {
                if (!ReferenceEquals(get(), value))
                    set((T?)value);
            }
        }

        public override Vector4 Read() => default;

        public override void Write(Vector4 value)
        {
        }
    }
}

/// <summary>A stored field as a pair of compiled methods, made once a field.</summary>
internal sealed class FieldCalls
{
    private static readonly ConcurrentDictionary<(Type, string), FieldCalls?> Known = new();

    private FieldCalls(FieldInfo field)
    {
        Type = field.FieldType;
        Get = new DynamicMethod("get_" + field.Name, Type, [field.DeclaringType!], field.DeclaringType!, true);
        var code = Get.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ldfld, field);
        code.Emit(OpCodes.Ret);
        Set = new DynamicMethod("set_" + field.Name, null, [field.DeclaringType!, Type], field.DeclaringType!, true);
        code = Set.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ldarg_1);
        code.Emit(OpCodes.Stfld, field);
        code.Emit(OpCodes.Ret);
    }

    public Type Type { get; }

    public DynamicMethod Get { get; }

    public DynamicMethod Set { get; }

    public static FieldCalls? Find(Type owner, string name) => Known.GetOrAdd((owner, name), static key =>
    {
        for (var at = key.Item1; at != null && at != typeof(Component); at = at.BaseType)
            foreach (var field in at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.IsInitOnly && (field.IsPublic || field.IsDefined(typeof(StoredAttribute)))
                    && string.Equals(field.GetCustomAttribute<StoredAttribute>()?.Name ?? field.Name, key.Item2, StringComparison.OrdinalIgnoreCase))
                    return new FieldCalls(field);
        return null;
    });
}
