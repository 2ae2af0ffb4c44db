/*
 * Pairs a column's name with its stored type, which selects the typed read in ReadRowFromFile.
 */
namespace TollmarkPackages.GrindleDb;

/// <summary>One column of a table.</summary>
public sealed record GrindleFieldDefinition(string FieldName, GrindleFieldDefinition.FieldType FieldDataType)
{
    public enum FieldType
    {
        kFieldTypeUknown, kFieldTypeInteger, kFieldTypeByte, kFieldTypeBoolean, kFieldTypeFloat, kFieldTypeDouble,
        kFieldTypeString,
    }
}
