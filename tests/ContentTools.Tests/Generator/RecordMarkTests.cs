using System.Reflection;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Tessaro.Core;

namespace Vantor.ContentTools.Tests;

/// <summary>The marks on the records must tell the truth about the sheets and the files.</summary>
public sealed class RecordMarkTests
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    [Fact]
    public void Every_marked_field_has_its_place_in_the_records_table() =>
        Assert.All(Records().Where(record => record.Mark.buildFlatBuffer), record =>
        {
            var accessors = Marks<FlatBufferProviderProperty>(record.Type)
                .Select(mark => Regex.Match(mark.GetReadCommand()!, @"buffer\.(\w+)").Groups[1].Value);
            Assert.Empty(accessors.Except(TableOf(record.Type).GetMembers().Select(member => member.Name)));
        });

    [Fact]
    public void The_lines_that_the_marks_become_compile_with_the_games_own_providers()
    {
        var records = Records().Where(record => record.Mark.buildFlatBuffer).Select(record => SourceOf(record.Type));
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator);

        var program = CSharpCompilation.Create(
            "Generated",
            [CSharpSyntaxTree.ParseText("using System; using Google.FlatBuffers; using Vantor;" + string.Concat(records))],
            libraries.Select(library => MetadataReference.CreateFromFile(library)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary)
        );

        Assert.Empty(program.GetDiagnostics().Where(fault => fault.Severity == DiagnosticSeverity.Error));
    }

    private static string SourceOf(Type record)
    {
        var table = TableOf(record).Name;
        var marks = Marks<FlatBufferProviderProperty>(record).ToList();
        marks.ForEach(mark => mark.generatorName = table);
        return $$"""

            class {{record.Name}}Provider(FlatBufferBuilder _builder)
            {
                object Read({{table}} buffer) => ({{string.Join(", ", marks.Select(mark => mark.GetReadCommand()))}}, 0);
                object Write({{record.Name}} data) =>
                    {{table}}.Create{{table}}(_builder, {{string.Join(", ", marks.Select(mark => mark.GetWriteCommand()))}});
            }
            """;
    }

    private static Type TableOf(Type record) =>
        record.GetCustomAttribute<DataProviderGenerator>()!.bufferOverride
        ?? record.Assembly.GetType(record.FullName + "Buffer")!;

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
