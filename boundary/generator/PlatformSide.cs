using static Blueline.Boundary.Code;

namespace Blueline.Boundary;

/// <summary>Writes the platform's C functions, and a method for raising each event.</summary>
static class PlatformSide
{
    public static string Write(Declarations all, Implementations found)
    {
        foreach (string stray in found.Members.Keys.Except(all.Functions.Select(function => function.Name)))
            found.Report($"No function {stray} is declared in boundary/*.api.", found.Members[stray]);

        string names = Commas(all.Functions.Select(function => $"\"{function.Name}\""));
        return Lines(
        [
            "namespace Blueline.Platform;",
            Block("public static unsafe partial class Exports",
            [
                $"public static IReadOnlyList<string> Names => [{names}];",
                .. all.Functions.Select(function => Export(function, found)),
            ]),
            Block("public sealed unsafe partial class PlatformEvents", all.Events.Select(Raiser)),
        ]);
    }

    static string Export(Function function, Implementations found)
    {
        var member = found.Members.GetValueOrDefault(function.Name);
        try
        {
            if (member is null) throw new FormatException("no member of the platform is marked as its export.");
            return new ExportWriter(function, member, found).Write();
        }
        catch (FormatException fault)
        {
            found.Report($"{function.Name}: {fault.Message}", member);
            return "";
        }
    }

    static string Raiser(NativeEvent each)
    {
        var enums = each.Payload.Where(value => value.Type == "enum").Select(value => "T" + value.Name).ToList();
        string generics = enums.Count == 0 ? "" : $"<{Commas(enums)}>";
        string constraints = string.Concat(enums.Select(name => $" where {name} : struct"));
        string pointer = $"delegate* unmanaged<{Commas(["int", .. each.Payload.Select(value => value.Wire), "void"])}>";
        return Block($"public void {each.Name}{generics}({Commas(each.Payload.Select(Declared))}){constraints}",
            $"if (!callbackIDs.TryGetValue({each.Number}, out int id)) return;",
            $"(({pointer})EntryPoint(Shape.{each.Shape}))({Commas(["id", .. each.Payload.Select(Sent)])});");
    }

    static string Declared(Value value) => value.Type switch
    {
        "enum" => $"T{value.Name} {value.Name}",
        "text" => $"string? {value.Name}",
        "handle" => $"object? {value.Name}",
        _ => $"{value.Type} {value.Name}",
    };

    static string Sent(Value value) =>
        value.Type == "enum" ? $"Convert.ToInt32({value.Name})" : ExportWriter.Sent(value, value.Name);
}
