using static Blueline.Boundary.Code;

namespace Blueline.Boundary;

/// <summary>Writes the SDK's calls: one method a function, and the list of events.</summary>
static class SdkSide
{
    public static string Write(Declarations all)
    {
        var classes = all.Functions.Index()
            .GroupBy(entry => entry.Item.Class, entry => Method(entry.Item, slot: entry.Index))
            .Select(methods => Class(methods.Key, methods));
        string count = Class("Slots", [$"public const int Count = {all.Functions.Count};"]);
        return Lines([.. classes, count, Events(all.Events)]);
    }

    static string Class(string path, IEnumerable<string> members)
    {
        string[] steps = $"Nimbar.Native.{path}".Split('.');
        string code = Lines(members);
        foreach (string name in Enumerable.Reverse(steps[^1].Split('+')))
            code = Block($"public static unsafe partial class {name}", code);
        return Block($"namespace {string.Join('.', steps[..^1])}", code);
    }

    static string Events(List<NativeEvent> events) =>
        Block("namespace Nimbar.Helpers", Block("public static partial class EventManager",
            Block("public enum EventID", events.Select(each => $"{each.Name} = {each.Number},")),
            Block("static Type? HandlerTypeOf(EventID eventID) => eventID switch",
                [.. events.Select(each => $"EventID.{each.Name} => typeof({Handler(each)}),"), "_ => null,"]) + ";"));

    static string Handler(NativeEvent each) =>
        each.Payload.Count == 0 ? "Action" : $"Action<{Commas(each.Payload.Select(value => value.Wire))}>";

    static string Method(Function function, int slot)
    {
        var parameters = function.Parameters;
        string pointer = $"delegate* unmanaged<{Commas(parameters.Append(function.Result).Select(value => value.Wire))}>";
        string call = $"function({Commas(parameters.Select(parameter => Argument(function, parameter)))});";

        List<string> body = [];
        if (function.NeedsSetup) body.Add("global::Nimbar.PluginInterface.BeforeCall();");
        body.Add($"var function = ({pointer})PluginLibrary.Current.AddressOf({slot}, \"{function.Name}\");");
        body.AddRange(parameters.Select(Preparation).OfType<string>());
        if (function.HasResult) body.Add($"{function.Result.Wire} result;");
        body.AddRange(parameters.Where(IsPinned).Select(array => $"fixed ({array.Wire} {array.Name}Wire = {array.Name})"));
        body.Add(function.HasResult ? $"result = {call}" : call);
        if (function.NeedsSetup) body.Add("global::Nimbar.PluginInterface.AfterCall();");
        body.AddRange(function.Shown.Where(parameter => parameter.IsWrittenBack)
            .Select(parameter => $"{parameter.Name} = {Received(parameter, parameter.Name + "Wire")};"));
        if (function.Error is { } error) body.Add($"if ({error.Name}Wire != 0) return default;");
        if (function.HasResult) body.Add($"return {Received(function.Result, "result")};");

        string declared = Commas(function.Shown.Select(Declared));
        return Block($"public static {Managed(function.Result)} {function.Name}({declared})", body);
    }

    static bool IsPinned(Value parameter) => parameter.IsArray && parameter.Type != "text";

    static string Declared(Value parameter) =>
        $"{(parameter.IsWrittenBack ? parameter.Mode + " " : "")}{Managed(parameter)} {parameter.Name}";

    static string Managed(Value value) => value switch
    {
        { IsArray: true, Type: "handle" } => "nint[]",
        { IsArray: true, Type: "char" } => "string?",
        { IsArray: true, Type: "text" } => "string?[]",
        { IsArray: true } => $"{value.Type}[]?",
        { Mode: "kept" } => "nint",
        { Type: "text" or "nbstring" } => "string?",
        { Type: "nbbytes" } => "byte[]?",
        { Type: "nbints" } => "int[]?",
        { Type: "bool" } => "bool",
        { Type: "time" } => "DateTime",
        { Type: "callback<bool>" } => "Action<bool>?",
        { Type: "callback<handle>" } => "Action<nint>?",
        _ => value.Element,
    };

    /// <summary>The statement that makes what is passed in place of a parameter, if it takes one.</summary>
    static string? Preparation(Value parameter) => parameter switch
    {
        { Mode: "out" } => $"{parameter.Element} {parameter.Name}Wire = 0;",
        { Mode: "ref" } => $"{parameter.Element} {parameter.Name}Wire = {parameter.Name};",
        { Mode: "kept" } => null,
        { Type: "text" } => $"using var {parameter.Name}Wire = Outgoing.Text({parameter.Name});",
        { Type: "nbstring" or "nbbytes" } => $"using var {parameter.Name}Wire = Outgoing.Object({parameter.Name});",
        _ => null,
    };

    static string Argument(Function function, Value parameter) => parameter switch
    {
        { IsWrittenBack: true } => $"&{parameter.Name}Wire",
        _ when IsPinned(parameter) => $"{parameter.Name}Wire",
        _ when function.ArrayCountedBy(parameter) is { } array => $"{array.Name}?.Length ?? 0",
        _ when Preparation(parameter) is not null => $"({parameter.Wire}){parameter.Name}Wire.Pointer",
        { Type: "bool" } => $"{parameter.Name} ? 1 : 0",
        { Type: "callback<bool>" or "callback<handle>" } =>
            $"global::Nimbar.Helpers.DelegateWrapper.CacheDelegate({parameter.Name}, oneShot: true)",
        _ => parameter.Name,
    };

    static string Received(Value value, string wire)
    {
        string isOurs = value.Mode is "owned" or "retained" ? "true" : "false";
        string? length = value.Length?.Contains(' ') == false ? value.Length + "Wire" : value.Length;
        return value switch
        {
            { IsArray: true, Type: "handle" } => $"Incoming.Array({wire}, {length}, {isOurs}) ?? []",
            { IsArray: true, Type: "char" } => $"Incoming.Units({wire}, {length})",
            { IsArray: true } => $"Incoming.Array({wire}, {length}, {isOurs})",
            { Type: "text" } => $"Incoming.Text({wire}, {isOurs})",
            { Type: "nbstring" } => $"Incoming.String({wire}, {isOurs})",
            { Type: "nbbytes" } => $"Incoming.Bytes({wire}, {isOurs})",
            { Type: "nbints" } => $"Incoming.Ints({wire}, {isOurs})",
            { Type: "bool" } => $"{wire} != 0",
            { Type: "time" } => $"PluginHelpers.MarshalFromSecondsSinceEpoch({wire})",
            _ => wire,
        };
    }
}
