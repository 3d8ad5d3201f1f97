/// <summary>One argument of a call that a scene wires: a number, a text, a switch, an object or a small vector.</summary>
[Serializable]
public class SerializablePrimitive
{
    public Type type;
    public int i;
    public string? s;
    public ObjectByPath? o;
    public Vector4 v;

    /// <summary>Scenes store the numbers.</summary>
    public enum Type
    {
        Unknown = 0,
        Invalid = 1,
        Int = 2,
        Float = 3,
        String = 4,
        Bool = 5,
        Enum = 6,
        Object = 7,
        Vector2 = 8,
        Vector3 = 9,
        Vector4 = 10,
        Color = 11,
        Quaternion = 12,
        NullOrDefault = 13,
    }

    public static Type ConvertType(System.Type type)
    {
        if (type.IsEnum)
            return Type.Enum;
        if (type.IsAssignableTo(typeof(EngineObject)))
            return Type.Object;
        return System.Type.GetTypeCode(type) switch
        {
            >= TypeCode.SByte and <= TypeCode.UInt64 => Type.Int,
            TypeCode.Single or TypeCode.Double => Type.Float,
            TypeCode.String => Type.String,
            TypeCode.Boolean => Type.Bool,
            _ when type == typeof(Color) => Type.Color,
            _ when type == typeof(Vector2) => Type.Vector2,
            _ when type == typeof(Vector3) => Type.Vector3,
            _ when type == typeof(Vector4) => Type.Vector4,
            _ when type == typeof(Quaternion) => Type.Quaternion,
            _ when type == typeof(object) => Type.Unknown,
            _ => Type.Invalid,
        };
    }

    /// <summary>An enumeration's value comes back as its number.</summary>
    public object? Get() => type switch
    {
        Type.Int or Type.Enum => i,
        Type.Float => v.x,
        Type.String => s,
        Type.Bool => i != 0,
        Type.Object => o?.Obj,
        Type.Vector2 => new Vector2(v.x, v.y),
        Type.Vector3 => new Vector3(v.x, v.y, v.z),
        Type.Vector4 => v,
        Type.Color => new Color(v.x, v.y, v.z, v.w),
        Type.Quaternion => new Quaternion(v.x, v.y, v.z, v.w),
        _ => null,
    };

    public void Set(object? value)
    {
        var kind = value == null ? Type.Object : ConvertType(value.GetType());
        switch (kind)
        {
            case Type.Int or Type.Enum:
                i = unchecked((int)(value is ulong large ? (long)large : Convert.ToInt64(value)));
                break;
            case Type.Float:
                v = new Vector4(Convert.ToSingle(value), 0, 0, 0);
                break;
            case Type.String:
                s = (string)value!;
                break;
            case Type.Bool:
                i = (bool)value! ? 1 : 0;
                break;
            case Type.Object:
                (o ??= new ObjectByPath()).Obj = (EngineObject?)value;
                break;
            case Type.Color when value is Color color:
                v = new Vector4(color.r, color.g, color.b, color.a);
                break;
            case Type.Vector2 when value is Vector2 vector:
                v = new Vector4(vector.x, vector.y, 0, 0);
                break;
            case Type.Vector3 when value is Vector3 vector:
                v = vector;
                break;
            case Type.Vector4 when value is Vector4 vector:
                v = vector;
                break;
            case Type.Quaternion when value is Quaternion turn:
                v = new Vector4(turn.x, turn.y, turn.z, turn.w);
                break;
            default:
                Log.Warning($"Serialize::Set unsupported Type: {value}");
                return;
        }
        type = kind;
    }

    /// <summary>Leaves the stored value as it is.</summary>
    public void SetType(System.Type type) => this.type = ConvertType(type);

    /// <summary>Whether the value can be passed where the type is wanted; for an invocation only implicit conversions count.</summary>
    public bool CanCastToType(System.Type targetType, bool forInvoke)
    {
        if (type == Type.NullOrDefault)
            return ConvertType(targetType) == Type.Invalid;
        var source = SourceType();
        if (type == Type.Object && source == null)
        {
            if (!targetType.IsValueType)
                return true;
            source = typeof(object);
        }
        return forInvoke ? CastUtils.CanInvokeCastType(source, targetType) : CastUtils.CanConvertToType(source, targetType);
    }

    public object? GetAsType(System.Type targetType)
    {
        var value = type == Type.NullOrDefault && targetType.IsValueType ? Activator.CreateInstance(targetType) : Get();
        var converted = value;
        return CastUtils.ConvertToType(ref converted, targetType) ? converted : value;
    }

    public override string ToString()
    {
        var value = Get();
        return $"SerializablePrimitive({(value is string text ? $"\"{text}\"" : value.Exists() ? value : "null")})";
    }

    private System.Type? SourceType() => type switch
    {
        Type.Int or Type.Enum => typeof(int),
        Type.Float => typeof(float),
        Type.String => typeof(string),
        Type.Bool => typeof(bool),
        Type.Object => o?.Obj.OrNull()?.GetType(),
        Type.Vector2 => typeof(Vector2),
        Type.Vector3 => typeof(Vector3),
        Type.Vector4 => typeof(Vector4),
        Type.Color => typeof(Color),
        Type.Quaternion => typeof(Quaternion),
        _ => null,
    };
}
