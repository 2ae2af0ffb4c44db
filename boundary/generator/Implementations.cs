namespace Blueline.Boundary;

/// <summary>Finds the platform's members that are marked as exports, and the way to their services.</summary>
sealed class Implementations
{
    const int LongestPath = 3;

    readonly Dictionary<string, ISymbol> members = [];
    readonly Dictionary<ITypeSymbol, string> paths = new(SymbolEqualityComparer.Default);

    public Implementations(INamedTypeSymbol root, Action<string, ISymbol?> report)
    {
        Report = report;
        Collect(root.ContainingAssembly.GlobalNamespace);
        Explore(root);
    }

    public Action<string, ISymbol?> Report { get; }
    public IReadOnlyDictionary<string, ISymbol> Members => members;

    /// <summary>An expression such as "platform.Economy.Currencies"; none when no properties lead there.</summary>
    public string? PathTo(ITypeSymbol service) => paths.GetValueOrDefault(service);

    void Collect(INamespaceOrTypeSymbol container)
    {
        foreach (var member in container.GetMembers())
        {
            if (member is INamespaceOrTypeSymbol inner) Collect(inner);
            foreach (var mark in member.GetAttributes().Where(mark => mark.AttributeClass?.Name == "ExportAttribute"))
            {
                if (mark.ConstructorArguments is [{ Value: string name }] && !members.TryAdd(name, member))
                    Report($"{name} is already exported by {members[name]}.", member);
            }
        }
    }

    void Explore(INamedTypeSymbol root)
    {
        paths[root] = "platform";
        List<ITypeSymbol> reached = [root];
        for (int depth = 0; depth < LongestPath; depth++)
        {
            var properties = reached.SelectMany(type => type.GetMembers().OfType<IPropertySymbol>())
                .Where(property => LeadsToService(property, root.ContainingAssembly)).ToList();
            reached.Clear();
            foreach (var property in properties)
                if (paths.TryAdd(property.Type, $"{paths[property.ContainingType]}.{property.Name}")) reached.Add(property.Type);
        }
    }

    static bool LeadsToService(IPropertySymbol property, IAssemblySymbol platform) =>
        property is { IsStatic: false, IsIndexer: false, DeclaredAccessibility: Accessibility.Public or Accessibility.Internal }
        && property.NullableAnnotation != NullableAnnotation.Annotated
        && SymbolEqualityComparer.Default.Equals(property.Type.ContainingAssembly, platform);
}
