using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Vantor.BuildRules;

/// <summary>
/// Stops the build when an action, or any code in <c>Game/Model</c>, names anything declared in one of these folders. The server
/// runs both too, and has no screens.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ModelKnowsNoScreens : DiagnosticAnalyzer
{
    private static readonly string[] ForbiddenFolders = ["Ui", "Screens", "Startup", "Schemes", "Goals", "SeasonEnd"];

    private static readonly DiagnosticDescriptor Rule = new(
        "ALLEY1",
        "The model uses nothing that shows it",
        "The server runs this too, so it can't use {0}, which belongs to {1}. Raise an event, or declare an interface in Model.",
        "Design",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSyntaxNodeAction(CheckName, SyntaxKind.IdentifierName, SyntaxKind.GenericName);
    }

    private static void CheckName(SyntaxNodeAnalysisContext context)
    {
        if (FolderOf(context.Node.SyntaxTree) != "Model" && !IsAction(context.ContainingSymbol))
            return;

        var symbol = context.SemanticModel.GetSymbolInfo(context.Node, context.CancellationToken).Symbol;
        if (symbol is null or INamespaceSymbol)
            return;

        // Features keep parts of some classes in their own folders.
        var folder = symbol.Locations.Select(part => FolderOf(part.SourceTree)).FirstOrDefault(ForbiddenFolders.Contains);
        if (folder is not null)
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Node.GetLocation(), symbol.Name, folder));
    }

    private static bool IsAction(ISymbol? code) =>
        (code as ITypeSymbol ?? code?.ContainingType)?.AllInterfaces.Any(type => type.Name == "IAction") is true;

    /// <summary>The folder directly below <c>src/Game</c>, or null for a file elsewhere.</summary>
    private static string? FolderOf(SyntaxTree? file)
    {
        const string Game = "/src/Game/";
        var path = file?.FilePath.Replace('\\', '/') ?? "";
        var start = path.LastIndexOf(Game, StringComparison.Ordinal);
        return start < 0 ? null : path.Substring(start + Game.Length).Split('/')[0];
    }
}
