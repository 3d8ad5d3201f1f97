namespace Jorn.V1_1;

/// <summary>One member of an object of the scenes, read and written by scripts.</summary>
[Serializable]
public class PropertyByPath
{
    public ObjectByPath? target = new();
    public string setterPath = "";
    public string getterPath = "";

    public Func<T>? GetGetter<T>() => ReflectionUtil.Eval<Func<T>>(getterPath, target?.Obj);

    public Action<T>? GetSetter<T>() => ReflectionUtil.Eval<Action<T>>(setterPath, target?.Obj);

    public void Reset()
    {
        (target ??= new ObjectByPath()).Reset();
        (setterPath, getterPath) = ("", "");
    }

    public override string ToString() => $"{GetType().FullName} ({target} | {getterPath} | {setterPath})";
}
