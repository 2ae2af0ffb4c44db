using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>The members under which a class or structure is stored: its fields, then those of each base class.</summary>
sealed class ClassLayout
{
    sealed class Known : Dictionary<Type, ClassLayout>;

    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly Type type;
    readonly List<FieldInfo> fields = [];
    readonly List<MethodInfo> beforeReading = [];
    readonly ConstructorInfo? constructor;
    readonly CollectionLayout? collection;

    ClassLayout(Type type)
    {
        this.type = type;
        constructor = type.GetConstructor([]);
        for (var level = type; level is not null && (level == type || !IsRoot(level)); level = level.BaseType)
        {
            if (!StoredTypes.IsListed(level))
                throw new SerializationException($"{level.FullName} can't be part of a record; is it marked as [Serializable]?");
            collection = CollectionLayout.Of(level, inherited: level != type);
            if (collection is not null) break;
            AddLevel(level);
        }
        Members.AddRange(collection?.Members ?? []);
    }

    public List<StoredMember> Members { get; } = [];

    public static ClassLayout Of(Type type)
    {
        var known = World.Shared<Known>();
        if (!known.ContainsKey(type)) known[type] = new(type);
        return known[type];
    }

    /// <summary>One value for each member.</summary>
    public object?[] TakeApart(object value)
    {
        var values = new object?[Members.Count];
        for (int i = 0; i < fields.Count; i++) values[i] = fields[i].GetValue(value);
        collection?.TakeApart(value).CopyTo(values, fields.Count);
        return values;
    }

    /// <summary>
    /// Builds an object without running a constructor, unless a member is <see cref="Missing"/>, as one is that the record is older
    /// than. That stays as in a new object, or as the class's <see cref="OnDeserializingAttribute"/> method has set it. Where the
    /// constructor takes something, it is zero.
    /// </summary>
    public object Assemble(object?[] values, RecordLimits limits)
    {
        bool isOlder = values.AsSpan(0, fields.Count).Contains(Missing.Value);
        object built = isOlder && constructor is not null
            ? constructor.Invoke(null)
            : RuntimeHelpers.GetUninitializedObject(type);
        collection?.Fill(built, values.AsSpan(fields.Count), limits);
        foreach (var method in beforeReading) method.Invoke(built, [default(StreamingContext)]);
        for (int i = 0; i < fields.Count; i++)
            if (values[i] is not Missing) fields[i].SetValue(built, values[i]);
        return built;
    }

    static bool IsRoot(Type level) => level == typeof(object) || level == typeof(ValueType) || level == typeof(Enum);

    void AddLevel(Type level)
    {
        foreach (var field in level.GetFields(Declared).OrderBy(field => field.MetadataToken))
        {
            if (field.IsDefined(typeof(NonSerializedAttribute))) continue;
            bool hidden = level != type && (field.IsPrivate || Members.Exists(member => member.Name == field.Name));
            fields.Add(field);
            Members.Add(new(hidden ? $"{level.Name}+{field.Name}" : field.Name, field.FieldType));
        }
        var hooks = level.GetMethods(Declared).Where(method => method.IsDefined(typeof(OnDeserializingAttribute)));
        beforeReading.InsertRange(0, hooks);
    }
}
