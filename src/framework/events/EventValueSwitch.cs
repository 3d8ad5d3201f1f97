/*
 * Picks one EventCallback by the present value of a member found through reflection. Signal reads
 * the member, turns the value into text and invokes the trueEvent of the first Condition whose
 * Check holds, or elseEvent if none does. The member is looked up at creation, and again on
 * reading if the component or the name was still missing then.
 */
using System.Globalization;
using System.Reflection;

namespace Jorn.V1_1;

/// <summary>Reads a member of a component and runs the calls of the first branch that it fits.</summary>
public class EventValueSwitch : Component
{
    private const string MethodMark = "()";

    public Component? component;

    /// <summary>A field, a property, or a method without parameters with "()" behind its name.</summary>
    public string attributeName = "";

    public Condition[] ifs = [];
    public EventCallback elseEvent = new();

    /// <summary>
    /// Set together with memberType, which tells Read which cast is valid. Once found, the member
    /// is kept, even if attributeName changes later.
    /// </summary>
    private MemberInfo? memberInfo;
    private MemberType memberType;

    private enum MemberType
    {
        /// <summary>
        /// As the default value it means that no lookup has taken place; Missing is a finished
        /// lookup and is not repeated.
        /// </summary>
        Uninitialized = 0,
        Missing = 1,
        Method = 2,
        Field = 3,
        Property = 4,
    }

    /// <summary>
    /// Booleans are written in lower case, unlike .NET's "True", to match the "false" that Check
    /// looks for. The invariant culture keeps 1.5 as "1.5" everywhere.
    /// </summary>
    public static string ConvertToString(object? o) => o switch
    {
        null => "",
        true => "true",
        false => "false",
        _ => Convert.ToString(o, CultureInfo.InvariantCulture) ?? "",
    };

    public void Signal()
    {
        // Without branches the member is not read, so a method named here is not called either.
        if (!component.Exists() || string.IsNullOrEmpty(attributeName) || ifs.Length == 0)
        {
            elseEvent.Invoke();
            return;
        }
        var value = ConvertToString(Read());
        (Array.Find(ifs, condition => condition.Check(value))?.trueEvent ?? elseEvent).Invoke();
    }

    protected override void OnCreated() => FindMember();

    private object? Read()
    {
        if (memberType == MemberType.Uninitialized)
            FindMember();
        return memberType switch
        {
            MemberType.Method => ((MethodInfo)memberInfo!).Invoke(component, null),
            MemberType.Field => ((FieldInfo)memberInfo!).GetValue(component),
            MemberType.Property => ((PropertyInfo)memberInfo!).GetValue(component),
            _ => null,
        };
    }

    private void FindMember()
    {
        if (!component.Exists() || string.IsNullOrEmpty(attributeName))
            return;
        var type = component.GetType();
        // "Count()" loses its mark and is sought as the method "Count" without parameters. Only
        // public members are found, and a field goes before a property.
        memberInfo = attributeName.EndsWith(MethodMark, StringComparison.Ordinal)
            ? type.GetMethod(attributeName[..^MethodMark.Length], Type.EmptyTypes)
            : (MemberInfo?)type.GetField(attributeName) ?? type.GetProperty(attributeName);
        memberType = memberInfo switch
        {
            MethodInfo => MemberType.Method,
            FieldInfo => MemberType.Field,
            PropertyInfo => MemberType.Property,
            _ => MemberType.Missing,
        };
    }

    [Serializable]
    public class Condition
    {
        /// <summary>
        /// An operator that Check does not list, such as "equals", falls to its last case.
        /// </summary>
        public string compareOperator = "";
        public string compareValue = "";
        public EventCallback trueEvent = new();

        /// <summary>Without an operator or a value, everything holds but "false" and "0".</summary>
        public bool Check(string value) => compareOperator switch
        {
            "=" or "==" => value == compareValue,
            "!=" or "<>" => value != compareValue,
            "<" => Compare(value, static (a, b) => a < b),
            "<=" => Compare(value, static (a, b) => a <= b),
            ">" => Compare(value, static (a, b) => a > b),
            ">=" => Compare(value, static (a, b) => a >= b),
            _ => string.IsNullOrEmpty(compareValue) ? value is not ("false" or "0") : value == compareValue,
        };

        /// <summary>
        /// Both sides must parse as numbers, or the comparison fails whichever operator is used.
        /// "10" &gt; "9" holds here, whereas the equality operators compare text, so "1.0" does not
        /// equal "1".
        /// </summary>
        private bool Compare(string value, Func<double, double, bool> holds) =>
            double.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var left)
            && double.TryParse(compareValue, NumberStyles.Float, CultureInfo.InvariantCulture, out var right)
            && holds(left, right);
    }
}
