using System.Reflection;
using System.Reflection.Metadata;
using System.Runtime.Serialization;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>
/// The types that records are made of, and their stored names: primitives, texts, enumerations, arrays, the standard
/// collections listed here, and the game's own classes that are marked as <see cref="SerializableAttribute"/>.
/// </summary>
static class StoredTypes
{
    public const string GameLibrary = "Blueline, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null";
    const string SystemLibrary = "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089";

    static readonly Dictionary<Type, byte> PrimitiveCodes = new()
    {
        [typeof(bool)] = 1, [typeof(byte)] = 2, [typeof(char)] = 3, [typeof(decimal)] = 5, [typeof(double)] = 6,
        [typeof(short)] = 7, [typeof(int)] = 8, [typeof(long)] = 9, [typeof(sbyte)] = 10, [typeof(float)] = 11,
        [typeof(TimeSpan)] = 12, [typeof(DateTime)] = 13, [typeof(ushort)] = 14, [typeof(uint)] = 15, [typeof(ulong)] = 16,
    };

    static readonly Type[] Collections = [typeof(List<>), typeof(Dictionary<,>), typeof(KeyValuePair<,>)];
    static readonly Type[] Standard =
        [.. PrimitiveCodes.Keys, .. Collections, typeof(string), typeof(object), typeof(Nullable<>)];

    public static bool IsPrimitive(Type type) => PrimitiveCodes.ContainsKey(type);

    public static byte CodeOf(Type primitive) => PrimitiveCodes[primitive];

    public static bool IsOfTheSystem(Type type) => type.Assembly == typeof(object).Assembly;

    public static bool IsMadeFrom(Type type, Type definition) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == definition;

    /// <summary>Whether objects of a class or structure may be written and built.</summary>
    public static bool IsListed(Type type) => IsOfTheSystem(type)
        ? type.IsEnum || Collections.Any(collection => IsMadeFrom(type, collection))
        : type.IsEnum || type.IsDefined(typeof(SerializableAttribute), inherit: false);

    public static string NameOf(Type type)
    {
        if (type.GetElementType() is { } element) return $"{NameOf(element)}[{new string(',', type.GetArrayRank() - 1)}]";
        if (!type.IsGenericType) return type.FullName!;
        var arguments = type.GenericTypeArguments
            .Select(argument => $"[{NameOf(argument)}, {(IsOfTheSystem(argument) ? SystemLibrary : GameLibrary)}]");
        return $"{type.GetGenericTypeDefinition().FullName}[{string.Join(',', arguments)}]";
    }

    /// <summary>Whether <see cref="Find"/> would come to this type from its name.</summary>
    public static bool CanBeFound(Type type, Assembly library)
    {
        if (type.GetElementType() is { } element) return CanBeFound(element, library);
        var definition = type.IsGenericType ? type.GetGenericTypeDefinition() : type;
        return (definition.Assembly == library || Standard.Contains(definition))
            && type.GenericTypeArguments.All(argument => CanBeFound(argument, library));
    }

    /// <summary>Looks a stored name up among the standard types and in one library, whatever library the bytes name.</summary>
    public static Type Find(TypeName name, Assembly library)
    {
        if (name.IsSZArray) return Find(name.GetElementType(), library).MakeArrayType();
        if (name.IsArray) return Find(name.GetElementType(), library).MakeArrayType(name.GetArrayRank());
        if (name.IsConstructedGenericType)
        {
            Type[] arguments = [.. name.GetGenericArguments().Select(argument => Find(argument, library))];
            return Find(name.GetGenericTypeDefinition(), library).MakeGenericType(arguments);
        }
        return Standard.FirstOrDefault(type => type.FullName == name.FullName)
            ?? (name.IsSimple ? library.GetType(name.FullName) : null)
            ?? throw new SerializationException($"{name.FullName} is no type of a record.");
    }
}
