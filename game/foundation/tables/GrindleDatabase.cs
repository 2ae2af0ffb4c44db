/*
 * Fills declared tables from one file: DefineTable must come before ReadFromFile, since stored
 * tables whose names are not in the dictionary are passed over.
 */
namespace TollmarkPackages.GrindleDb;

/// <summary>The tables that the program declares, filled once from a file.</summary>
public sealed class GrindleDatabase
{
    readonly Dictionary<string, IGrindleDatabaseTable> tables = [];

    public bool DefineTable(IGrindleDatabaseTable table) => tables.TryAdd(table.GetTableName(), table);

    /// <summary>
    /// Null for an unknown name, and also when the table was declared with another row class.
    /// </summary>
    public GrindleDatabaseTable<T>? GetTable<T>(string tableName) where T : class, new() =>
        tables.GetValueOrDefault(tableName) as GrindleDatabaseTable<T>;

    public bool ReadFromFile(BinaryAsset? asset)
    {
        using var reader = new GrindleDatabaseReader(asset);
        if (!reader.FileReadOK) return false;
        // The names are the keys of the reader's definitions, so the definition looked up below is
        // never null.
        foreach (string name in reader.GetTableNames().Where(tables.ContainsKey))
            for (int row = 0; row < reader.GetTableNumberOfRows(name); row++)
                if (reader.SeekToStartOfTableRow(name, row))
                    tables[name].ReadRowFromFile(reader, reader.GetTableDefinition(name)!);
        return true;
    }
}
