using System.Globalization;
using System.Reflection;

namespace Blueline.Bench;

/// <summary>
/// Something that the bench can be asked for. What may be written behind its name are the parameters of its function: they are
/// listed, checked and filled in from there. What doesn't fit one that may be left out is meant for the next.
/// </summary>
/// <param name="About">None if only the bench asks for it, in a process that it starts.</param>
sealed record Section(string Name, string? About, Delegate Run)
{
    ParameterInfo[] Parameters => Run.Method.GetParameters();

    /// <summary>What may be written behind the name.</summary>
    public string Usage => string.Concat(Parameters.Select(Describe));

    public void Start(string[] arguments) =>
        Run.Method.Invoke(Run.Target, BindingFlags.DoNotWrapExceptions, binder: null, Read(arguments), culture: null);

    object?[] Read(string[] arguments)
    {
        int read = 0;
        object?[] values = [.. Parameters.Select(Take)];
        return read == arguments.Length ? values : throw new WrongArgumentException($"\"{arguments[read]}\" has no place here.");

        object? Take(ParameterInfo parameter)
        {
            var type = parameter.ParameterType;
            if (TakesRest(parameter))
            {
                var rest = ArrayOf(type.GetElementType()!, arguments[read..]);
                read += rest.Length;
                return rest;
            }
            object? value = read < arguments.Length ? Parse(arguments[read], type) : null;

            // Only the bench itself counts from 0, such as levels. A person would have it measure nothing.
            if (value is 0 && About is not null) throw new WrongArgumentException($"The {parameter.Name} can't be 0.");
            if (value is not null) read++;
            else if (!parameter.HasDefaultValue) throw new WrongArgumentException($"The {parameter.Name} is missing.");
            return value ?? parameter.DefaultValue;
        }
    }

    /// <summary>None if the text is no such thing.</summary>
    object? Parse(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(int)) return int.TryParse(text, NumberStyles.None, null, out int number) ? number : null;
        if (type == typeof(float)) return float.TryParse(text, out float fraction) ? fraction : null;
        if (type.IsEnum)
            return Array.Find(Enum.GetNames(type), name => name.Equals(text, StringComparison.OrdinalIgnoreCase)) is { } name
                ? Enum.Parse(type, name)
                : null;
        string[] list = text.Split(',');
        var values = ArrayOf(type.GetElementType()!, list);
        return values.Length == list.Length ? values : null;
    }

    /// <summary>Ends before the first that is no such thing.</summary>
    Array ArrayOf(Type type, string[] texts)
    {
        object?[] parsed = [.. texts.Select(text => Parse(text, type)).TakeWhile(value => value is not null)];
        var values = Array.CreateInstance(type, parsed.Length);
        parsed.CopyTo(values, 0);
        return values;
    }

    static bool TakesRest(ParameterInfo parameter) => parameter.IsDefined(typeof(ParamArrayAttribute), inherit: false);

    static string Describe(ParameterInfo parameter)
    {
        var type = parameter.ParameterType;
        type = Nullable.GetUnderlyingType(type) ?? type.GetElementType() ?? type;
        string what = type.IsEnum ? string.Join('|', Enum.GetNames(type)).ToLowerInvariant() : parameter.Name!;
        string usual = parameter.DefaultValue is int number ? $"={number}" : "";
        return $" [{what}{usual}{(TakesRest(parameter) ? "…" : "")}]";
    }
}

/// <summary>What was asked for can't be. It is told before anything is played.</summary>
sealed class WrongArgumentException(string message) : Exception(message)
{
    public static void ThrowIfUnknown(IEnumerable<string> given, IEnumerable<string> known)
    {
        if (given.Except(known).FirstOrDefault() is { } unknown)
            throw new WrongArgumentException($"There is no \"{unknown}\", but {string.Join(", ", known)}.");
    }
}
