namespace Blueline.Bench;

/// <summary>The one form in which a figure is printed.</summary>
static class Figure
{
    public static void Print(string name, double value, string unit) => Console.WriteLine($"{name}: {value:0.##} {unit}");
}
