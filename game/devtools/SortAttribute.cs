namespace ZazovaZido;

/// <summary>The place of a debug option within its category: lower comes first, and without the attribute it is 0.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class SortAttribute(int place) : Attribute
{
    public int Place => place;
}
