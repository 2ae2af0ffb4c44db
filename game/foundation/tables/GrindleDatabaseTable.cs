/*
 * Turns stored rows into objects of T. ReadRowFromFile expects the reader to stand on a row's
 * first column, reads the columns in their stored order and hands each value to SetRowFieldValue,
 * which finds the field by reflection. A complete row is appended, so indexes follow the order of
 * reading. The interface lets a database fill its tables without knowing T.
 */
using static TollmarkPackages.GrindleDb.GrindleFieldDefinition.FieldType;

namespace TollmarkPackages.GrindleDb;

/// <summary>Rows of one class. A stored column goes into the public field of the same name and type, or is dropped.</summary>
public sealed class GrindleDatabaseTable<T>(string tableName) : IGrindleDatabaseTable where T : class, new()
{
    readonly List<T> rows = [];

    public IReadOnlyList<T> Rows => rows;

    public string GetTableName() => tableName;
    public int GetRowCount() => rows.Count;
    public T? GetRowAtIndex(int rowIndex) => rows.ElementAtOrDefault(rowIndex);

    public bool AddRow(T rowData)
    {
        rows.Add(rowData);
        return true;
    }

    public bool ReadRowFromFile(GrindleDatabaseReader dbReader, List<GrindleFieldDefinition> storedFieldDefinitions)
    {
        var row = new T();
        try
        {
            // The value is read before the field is looked up, so a dropped column still moves the
            // stream on to the next one; an unlisted type reads nothing.
            foreach (var (name, type) in storedFieldDefinitions)
                _ = type switch
                {
                    kFieldTypeInteger => SetRowFieldValue(row, name, dbReader.ReadInteger()),
                    kFieldTypeByte => SetRowFieldValue(row, name, dbReader.ReadByte()),
                    kFieldTypeBoolean => SetRowFieldValue(row, name, dbReader.ReadBoolean()),
                    kFieldTypeFloat => SetRowFieldValue(row, name, dbReader.ReadFloat()),
                    kFieldTypeDouble => SetRowFieldValue(row, name, dbReader.ReadDouble()),
                    kFieldTypeString => SetRowFieldValue(row, name, dbReader.ReadString()),
                    _ => false,
                };
        }
        catch (Exception fault) when (GrindleDatabaseReader.Skips(fault)) { return false; }
        // Reached only when no read failed; a damaged row is left out whole.
        return AddRow(row);
    }

    public bool SetRowFieldValue<TValue>(T rowData, string fieldName, TValue value)
    {
        // The types must match exactly: a stored Byte is dropped when the field is an int, though
        // C# itself would widen it.
        if (typeof(T).GetField(fieldName) is not { } column || column.FieldType != typeof(TValue)) return false;
        column.SetValue(rowData, value);
        return true;
    }
}

/// <summary>A table that fills itself from a file, whatever its rows are.</summary>
public interface IGrindleDatabaseTable
{
    string GetTableName();
    bool ReadRowFromFile(GrindleDatabaseReader dbReader, List<GrindleFieldDefinition> storedFieldDefinitions);
}

/// <summary>One column of a table.</summary>
public sealed record GrindleFieldDefinition(string FieldName, GrindleFieldDefinition.FieldType FieldDataType)
{
    /// <summary>
    /// ReadDefinition casts a stored byte to this, so the order is part of the format: Integer is 1
    /// and String is 6.
    /// </summary>
    public enum FieldType
    {
        kFieldTypeUknown, kFieldTypeInteger, kFieldTypeByte, kFieldTypeBoolean, kFieldTypeFloat, kFieldTypeDouble,
        kFieldTypeString,
    }
}
