using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Vantor.BuildRules;

/// <summary>Keeps one way to name private fields: camelCase, with an underscore only where a property has taken the name.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class PrivateFieldNames : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "ALLEY2",
        "Private fields are camelCase",
        "Name the private field {0} in camelCase. It starts with an underscore only if another member has the same name.",
        "Naming",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSymbolAction(CheckField, SymbolKind.Field);
    }

    private static void CheckField(SymbolAnalysisContext context)
    {
        var field = (IFieldSymbol)context.Symbol;
        var isConstant = field.IsConst || field is { IsStatic: true, IsReadOnly: true };
        if (field.DeclaredAccessibility == Accessibility.Private && !isConstant && !IsWellNamed(field))
            context.ReportDiagnostic(Diagnostic.Create(Rule, field.Locations[0], field.Name));
    }

    private static bool IsWellNamed(IFieldSymbol field) =>
        field.Name[0] == '_' ? HasMember(field.ContainingType, field.Name.Substring(1)) : char.IsLower(field.Name[0]);

    private static bool HasMember(INamedTypeSymbol? type, string name) =>
        type is not null && (type.MemberNames.Contains(name, StringComparer.OrdinalIgnoreCase) || HasMember(type.BaseType, name));
}
