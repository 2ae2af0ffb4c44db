namespace Nimbar.Types;

/// <summary>Stands for an object of the library; two wrappers of the same one are equal.</summary>
public class BaseObject(nint ptr)
{
    public nint Ptr { get; set; } = ptr;

    public static implicit operator nint(BaseObject wrapper) => wrapper.Ptr;

    public override bool Equals(object? obj) => obj switch
    {
        null => Ptr == 0,
        NBObject other => Ptr == other.Ptr,
        _ => ReferenceEquals(this, obj),
    };

    public override int GetHashCode() => (int)Ptr;
    public override string ToString() => $"{GetType().FullName}<{Ptr:x16}>";
}
