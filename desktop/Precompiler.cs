using System.Reflection;
using System.Runtime.CompilerServices;

namespace Blueline.Desktop;

/// <summary>Compiles the game's methods on an idle core at the start, so that the first check or goal does not wait.</summary>
static class Precompiler
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Instance | BindingFlags.Static;

    public static Task Start() => Task.Run(() =>
    {
        foreach (var room in (Type[])[typeof(ZazovaZido.Match), typeof(World), typeof(Content.Catalog)]) Compile(room.Assembly);
    });

    static void Compile(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes().Where(type => !type.IsSubclassOf(typeof(Delegate))))
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                if (!method.IsAbstract && !method.ContainsGenericParameters) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
