namespace Blueline.Platform;

/// <summary>Makes a member the body of a C function; boundary/README.md says how arguments and results are turned.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field, AllowMultiple = true)]
public sealed class ExportAttribute(string function) : Attribute
{
    public string Function => function;
}
