using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Binder = Engine.Binder;

namespace Jorn.V1_1;

/// <summary>
/// Reads a call as templates write it: "wait #door: Door.Open(3, 'text')". All but the method's name may be left out. What the call needs is
/// looked up at once, so that a mistake shows when the template is loaded and not when a player presses the button.
/// </summary>
internal sealed partial class WrittenCall(SerializedCall call, ContentNode node)
{
    private const BindingFlags AnyMethod = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;

    private string typeName = "";

    /// <summary>Calls stand on lines of their own, or between semicolons.</summary>
    public static IEnumerable<string> Split(string text) =>
        CallPattern().Matches(text).Select(static match => match.Value.Trim()).Where(static one => one.Length > 0);

    public void Read(Binder binder)
    {
        var parts = PartsPattern().Match(node.Text!);
        if (!parts.Success)
            throw node.Error($"'{node.Text}' is no call; write \"wait path: Type.Method(arguments)\"");
        call.waitable = parts.Groups["wait"].Success;
        call.methodName = parts.Groups["method"].Value;
        typeName = parts.Groups["type"].Value;
        call.args = [.. ArgumentPattern().Matches(parts.Groups["args"].Value).Select(match => ReadArgument(match.Groups["arg"].Value.Trim(), binder))];
        var path = parts.Groups["path"] is { Success: true } written ? written.Value.Trim() : ".";
        if (path.StartsWith('/'))
            // It belongs to another file, so it is looked for when the call is made.
            (call.target.gameObjectPath, call.target.componentName) = (path[1..], typeName);
        else
            binder.Read(Part(path), typeof(GameObject), found => Connect((GameObject)found!));
    }

    private SerializablePrimitive ReadArgument(string text, Binder binder)
    {
        var argument = new SerializablePrimitive();
        if (text.StartsWith('\''))
            argument.Set(text[1..^1]);
        else if (text == "null")
            argument.Set(null);
        else if (bool.TryParse(text, out var flag))
            argument.Set(flag);
        else if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole))
            argument.Set(whole);
        else if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            argument.Set(number);
        else if (text.StartsWith('('))
            argument.Set(ReadVector(text));
        else
            binder.Read(Part(text), typeof(GameObject), found =>
            {
                argument.type = SerializablePrimitive.Type.Object;
                argument.o = new ObjectByPath { obj = (GameObject)found! };
            });
        return argument;
    }

    private object ReadVector(string text) => ContentValues.Numbers(text.Trim('(', ')')) switch
    {
        [var x, var y] => new Vector2(x, y),
        [var x, var y, var z] => new Vector3(x, y, z),
        [var x, var y, var z, var w] => new Vector4(x, y, z, w),
        _ => throw node.Error($"'{text}' needs two to four numbers"),
    };

    private ContentNode Part(string text) => new(node.File, node.Line, node.Name, text);

    private void Connect(GameObject target)
    {
        foreach (var (owner, type) in Candidates(target))
            foreach (var method in MethodUtils.GetMethodsMatchingName(type, call.methodName, AnyMethod | (owner == null ? BindingFlags.Static : BindingFlags.Instance)))
                if (TryFit(method.GetParameters()))
                {
                    call.target.obj = owner ?? target;
                    call.target.componentName = owner == null ? type.Name : "";
                    return;
                }
        throw node.Error($"Nothing on {target.Path} has a method {(typeName.Length > 0 ? typeName + "." : "")}{call.methodName} that takes these arguments");
    }

    /// <summary>Without a type, whatever on the object has the method; then the waits and other helpers, which need no object.</summary>
    private IEnumerable<(EngineObject? Owner, Type Type)> Candidates(GameObject target)
    {
        if (typeName.Length > 0)
        {
            var wanted = TypeNames.Find(typeName) ?? throw node.Error($"There is no type '{typeName}'");
            if (wanted.IsAbstract && wanted.IsSealed)
                yield return (null, wanted);
            else if (wanted == typeof(GameObject))
                yield return (target, wanted);
            else if (target.GetComponent(wanted) is { } component)
                yield return (component, component.GetType());
            yield break;
        }
        foreach (var component in target.Components)
            yield return (component, component.GetType());
        yield return (target, typeof(GameObject));
        yield return (null, typeof(EventCallbackHelpers));
    }

    /// <summary>What the call leaves out may have a default, or be the sender that an event adds in front.</summary>
    private bool TryFit(ParameterInfo[] parameters)
    {
        var count = call.args.Length;
        if (parameters.Length >= count && parameters.Skip(count).All(static one => one.HasDefaultValue) && TryFitFrom(0, parameters))
        {
            call.args = [.. call.args, .. parameters.Skip(count).Select(static one =>
            {
                var given = new SerializablePrimitive();
                given.Set(one.DefaultValue);
                return given;
            })];
            return true;
        }
        return parameters.Length == count + 1 && TryFitFrom(1, parameters);
    }

    /// <summary>An object is passed as the component that is wanted of it.</summary>
    private bool TryFitFrom(int first, ParameterInfo[] parameters)
    {
        for (var i = 0; i < call.args.Length; i++)
        {
            var (argument, wanted) = (call.args[i], parameters[first + i].ParameterType);
            if (argument.o?.obj is GameObject owner && wanted.IsAssignableTo(typeof(Component)) && owner.GetComponent(wanted) is { } component)
                argument.o.obj = component;
            if (!argument.CanCastToType(wanted, false))
                return false;
        }
        return true;
    }

    [GeneratedRegex(@"(?:'[^']*'|[^;\n'])+")]
    private static partial Regex CallPattern();

    [GeneratedRegex(@"^(?<wait>wait\s+)?(?:(?<path>[^:']+):\s*)?(?:(?<type>\w+(?:\.\w+)*)\.)?(?<method>\w+)\s*(?:\((?<args>.*)\))?$")]
    private static partial Regex PartsPattern();

    [GeneratedRegex(@"(?<arg>'[^']*'|\([^)]*\)|[^,]+)\s*(?:,\s*|$)")]
    private static partial Regex ArgumentPattern();
}
