using System.Reflection;
using System.Text.RegularExpressions;
using Tessaro.Core;

namespace Vantor.ContentTools.Tests;

/// <summary>The marks on the records must tell the truth about the sheets and the files.</summary>
public sealed class RecordMarkTests
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    [Fact]
    public void Every_sheet_has_a_record_whose_marks_read_its_columns()
    {
        var readers = new VantorCSVDataTreeProviderAutoMap();
        var records = Records()
            .Where(record => record.Mark.csvMapping is not null)
            .ToDictionary(record => record.Mark.csvMapping!);

        Assert.All(readers.Keys.Where(sheet => records[sheet].Mark.buildCSV), sheet =>
        {
            var marked = Marks<CSVDataProviderProperty>(records[sheet].Type).Select(mark => mark.GetCsvCommand().Split('"')[1]);
            var columns = readers.Get(sheet).columns.Where(column => column.IsInSheet).Select(column => column.Name);
            Assert.Empty(columns.Except(marked));
        });
    }

    [Fact]
    public void Every_marked_field_has_its_place_in_the_records_table() =>
        Assert.All(Records().Where(record => record.Mark.buildFlatBuffer), record =>
        {
            var table = record.Mark.bufferOverride ?? record.Type.Assembly.GetType(record.Type.FullName + "Buffer")!;
            var accessors = Marks<FlatBufferProviderProperty>(record.Type)
                .Select(mark => Regex.Match(mark.GetReadCommand()!, @"buffer\.(\w+)").Groups[1].Value);
            Assert.Empty(accessors.Except(table.GetMembers().Select(member => member.Name)));
        });

    private static IEnumerable<(Type Type, DataProviderGenerator Mark)> Records() =>
        from type in typeof(DataProviderGenerator).Assembly.GetTypes()
        from mark in type.GetCustomAttributes<DataProviderGenerator>(inherit: false)
        select (type, mark);

    private static IEnumerable<T> Marks<T>(Type record)
        where T : Attribute, IProviderProperty
    {
        var excluded = record.GetCustomAttribute<DataProviderGenerator>()!.inheritanceExclusions;
        foreach (var field in ReflectionUtils.GetFieldsRecursive(record, OwnFields))
        {
            if (field.GetCustomAttribute<T>() is not { } mark || excluded.Contains(field.PlainName()))
                continue;

            mark.field = field;
            yield return mark;
        }
    }
}
