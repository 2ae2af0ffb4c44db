using static Blueline.Boundary.Code;

namespace Blueline.Boundary;

/// <summary>Writes the C function that stands in front of one member of the platform.</summary>
sealed class ExportWriter(Function function, ISymbol member, Implementations found)
{
    readonly List<string> before = [];
    readonly List<string> after = [];

    string GiveUp => function.HasResult ? "return default;" : "return;";

    public string Write()
    {
        string use = Use();
        List<string> body = [.. before, function.HasResult ? $"var result = {use};" : $"{use};", .. after, .. Answer()];
        if (body.Exists(line => line.Contains("platform.")))
            body.Insert(0, $"if (LocalPlatform.Running is not {{ }} platform) {GiveUp}");

        string parameters = Commas(function.Parameters.Select(parameter => $"{parameter.Wire} {parameter.Name}"));
        return $"[UnmanagedCallersOnly(EntryPoint = \"{function.Name}\")]\n"
            + Block($"static {function.Result.Wire} {function.Name}({parameters})",
                function.Error is { } error ? $"*{error.Name} = 1;" : "",
                Block("try", body),
                Block("catch (Exception fault)", $"Plugin.Report(\"{function.Name}\", fault);", GiveUp));
    }

    /// <summary>The expression that turns a value of the platform into what crosses.</summary>
    public static string Sent(Value value, string plain) => value switch
    {
        { IsNativeObject: true, Mode: "retained" } => $"platform.Handles.HandOver({plain})",
        { IsNativeObject: true } => $"platform.Handles.Lend({plain})",
        { Type: "text", Mode: "owned" } => $"OwnedBlocks.Text({plain})",
        { Type: "text" } => $"platform.Buffers.LendText({plain})",
        { Type: "bool" } => $"{plain} ? 1 : 0",
        { Type: "enum" } => $"(int){plain}",
        _ => plain,
    };

    /// <summary>The call of the method, or the reading or setting of the property or field.</summary>
    string Use()
    {
        var given = function.Shown;
        List<ITypeSymbol> wanted = member switch
        {
            IMethodSymbol method => [.. method.Parameters.Select(parameter => parameter.Type)],
            _ when function.HasResult => [],
            IPropertySymbol property => [property.Type],
            _ => [((IFieldSymbol)member).Type],
        };
        bool firstIsOwner = !member.IsStatic && given.Count == wanted.Count + 1 && given[0].Type == "handle";
        string target = $"{(firstIsOwner ? Required(given[0], member.ContainingType) : Service())}.{member.Name}";
        if (firstIsOwner) given.RemoveAt(0);
        if (given.Count != wanted.Count)
            throw new FormatException($"it passes ({Commas(given.Select(value => value.Name))}), but {member} takes others.");

        string arguments = Commas([.. given.Zip(wanted, Argument)]);
        if (member is IMethodSymbol) return $"{target}({arguments})";
        return function.HasResult ? target : $"{target} = {arguments}";
    }

    string Service() =>
        member.IsStatic ? NameOf(member.ContainingType)
        : found.PathTo(member.ContainingType)
            ?? throw new FormatException($"no properties lead from LocalPlatform to a {member.ContainingType.Name}.");

    string Argument(Value given, ITypeSymbol wanted)
    {
        string name = given.Name;
        bool mayBeNone = wanted.NullableAnnotation == NullableAnnotation.Annotated;
        string orEmpty = mayBeNone ? "" : " ?? \"\"";
        return given switch
        {
            { Mode: "ref" } => $"ref *{name}",
            { Mode: "out" } => WrittenBack(given),
            { IsArray: true, Type: "text" } => $"platform.Buffers.ReadTexts({name}, {given.Length})",
            { IsArray: true, Type: "char" } => $"new string({name}, 0, {given.Length})",
            { IsArray: true } => $"new ReadOnlySpan<{given.Type}>({name}, {given.Length}).ToArray()",
            { Type: "text" } when !function.NeedsSetup => $"Marshal.PtrToStringUTF8({name}){orEmpty}",
            { Type: "text" } => $"platform.Buffers.ReadText({name}){orEmpty}",
            { Type: "nbstring" } => $"platform.Handles.Find<string>({name}){orEmpty}",
            { IsNativeObject: true } when mayBeNone => $"platform.Handles.Find<{NameOf(wanted)}>({name})",
            { IsNativeObject: true } => Required(given, wanted),
            { Type: "callback<bool>" } => $"platform.Events.TruthCallback({name})",
            { Type: "callback<handle>" } => $"platform.Events.ObjectCallback({name})",
            { Type: "bool" } => $"{name} != 0",
            { Type: "enum" } => $"({NameOf(wanted)}){name}",
            _ => name,
        };
    }

    string Required(Value handle, ITypeSymbol type)
    {
        before.Add($"if (platform.Handles.Find<{NameOf(type)}>({handle.Name}) is not {{ }} {handle.Name}Plain) {GiveUp}");
        return handle.Name + "Plain";
    }

    string WrittenBack(Value parameter)
    {
        string plain = parameter.Name + "Plain";
        after.Add($"*{parameter.Name} = {(parameter.Type == "int" ? "(int)" : "")}{Sent(parameter, plain)};");
        return $"out var {plain}";
    }

    IEnumerable<string> Answer()
    {
        var result = function.Result;
        if (!function.HasResult) return [];
        if (result.IsArray) return ArrayAnswer(result);
        if (function.Error is not { } error) return [$"return {Sent(result, "result")};"];
        return ["if ((object?)result is null) return default;", $"*{error.Name} = 0;", $"return {Present(result)};"];
    }

    static string Present(Value result) => result.Type == "text" ? Sent(result, "result") : $"({result.Wire})result";

    IEnumerable<string> ArrayAnswer(Value array)
    {
        yield return "if (result is null) return null;";
        yield return array.Type switch
        {
            "handle" => "ReadOnlySpan<nint> items = platform.Handles.LendAll(result);",
            _ => $"ReadOnlySpan<{array.Type}> items = result;",
        };
        bool isCounted = function.Parameters.Exists(parameter => parameter.Name == array.Length);
        if (isCounted) yield return $"*{array.Length} = items.Length;";
        else yield return $"ArgumentOutOfRangeException.ThrowIfLessThan(items.Length, {array.Length});";
        yield return array.Mode == "owned" ? "return OwnedBlocks.Copy(items);" : "return platform.Buffers.Lend(result, items);";
    }

    static string NameOf(ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);
}
