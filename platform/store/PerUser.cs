using System.Text.Json.Serialization.Metadata;

namespace Blueline.Platform;

/// <summary>A piece of a service's state of which every user has their own.</summary>
public sealed class PerUser<T>(Store store, Users users, string name, JsonTypeInfo<T> shape) where T : class, new()
{
    readonly Dictionary<User, Document<T>> documents = [];

    /// <summary>The current user's state, to be read.</summary>
    public T Value => Of(users.Current);

    public T Of(User user) => DocumentOf(user).Value;

    /// <summary>The current user's state, to be changed now; it is stored with the next commit.</summary>
    public T Edit() => Edit(users.Current);

    public T Edit(User user) => DocumentOf(user).Edit();

    Document<T> DocumentOf(User user)
    {
        if (!documents.ContainsKey(user)) documents[user] = new(store, new(user.Id, name), shape);
        return documents[user];
    }
}
