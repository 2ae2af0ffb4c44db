namespace Nimbar.Helpers;

/// <summary>Fills a field at its first reading; an empty answer is asked for again.</summary>
public static class FieldCache
{
    public delegate T SetValueDelegate<out T>();

    public static T GetSetValue<T>(ref T field, SetValueDelegate<T> setValueDelegate)
    {
        field ??= setValueDelegate();
        return field;
    }
}
