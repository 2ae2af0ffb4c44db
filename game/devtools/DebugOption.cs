using System.ComponentModel;
using System.Globalization;
using System.Reflection;

namespace ZazovaZido;

/// <summary>
/// One line of the debug panel: a container's public method without parameters or result, or its property that is a switch, an
/// enumeration or a number.
/// </summary>
public sealed class DebugOption(object container, MemberInfo member)
{
    const BindingFlags Offered = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>The member's, else that of its class.</summary>
    public string Category { get; } =
        (member.GetCustomAttribute<CategoryAttribute>() ?? container.GetType().GetCustomAttribute<CategoryAttribute>())?.Category
        ?? container.GetType().Name;

    public string Name { get; } = member.GetCustomAttribute<DisplayNameAttribute>()?.DisplayName ?? member.Name;
    public int Sort { get; } = member.GetCustomAttribute<SortAttribute>()?.Place ?? 0;
    public bool IsAction => member is MethodInfo;
    public bool IsReadOnly => Property.SetMethod is not { IsPublic: true };

    /// <summary>All the values that it can have; none for a number.</summary>
    public string[] Choices =>
        Type == typeof(bool) ? [bool.FalseString, bool.TrueString] : Type.IsEnum ? Enum.GetNames(Type) : [];

    /// <summary>A text that is no value of its type changes nothing.</summary>
    public string Value
    {
        get => Convert.ToString(Property.GetValue(container), CultureInfo.InvariantCulture) ?? "";
        set
        {
            if (Parse(value) is { } parsed) Property.SetValue(container, parsed);
        }
    }

    PropertyInfo Property => (PropertyInfo)member;
    Type Type => Property.PropertyType;

    /// <summary>By category and sort; among equals values come before actions, each as they are declared.</summary>
    public static List<DebugOption> ListOf(IEnumerable<object> containers) =>
    [
        .. containers.SelectMany(container => MembersOf(container.GetType()).Select(one => new DebugOption(container, one)))
            .OrderBy(option => option.Category, StringComparer.Ordinal).ThenBy(option => option.Sort),
    ];

    public void Invoke() => ((MethodInfo)member).CreateDelegate<Action>(container)();

    static IEnumerable<MemberInfo> MembersOf(Type type) =>
    [
        .. type.GetProperties(Offered).Where(property => CanShow(property.PropertyType)).OrderBy(one => one.MetadataToken),
        .. type.GetMethods(Offered).Where(IsCommand).OrderBy(one => one.MetadataToken),
    ];

    static bool CanShow(Type type) => type == typeof(bool) || type == typeof(int) || type == typeof(float) || type.IsEnum;

    static bool IsCommand(MethodInfo method) =>
        method.ReturnType == typeof(void) && !method.IsSpecialName && method.GetParameters() is [];

    object? Parse(string text)
    {
        if (Type.IsEnum) return Enum.TryParse(Type, text, out object? choice) ? choice : null;
        if (Type == typeof(bool)) return bool.TryParse(text, out bool on) ? on : null;
        if (Type == typeof(int)) return int.TryParse(text, CultureInfo.InvariantCulture, out int whole) ? whole : null;
        return float.TryParse(text, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number) ? number : null;
    }
}
