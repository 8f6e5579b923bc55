using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Vantor.BuildRules;

/// <summary>
/// Checks <c>lifetime.Follow(scheme, nameof(scheme.onCollect), Refresh)</c>. The compiler doesn't know that the name means an
/// event, so without this a handler that doesn't fit would throw only when its view is opened.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class HandlersFitTheirEvents : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "ALLEY3",
        "A handler fits its event",
        "The handler must take the arguments of {0}, or none: {1}",
        "Design",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(CheckCall, OperationKind.Invocation);
    }

    private static void CheckCall(OperationAnalysisContext context)
    {
        var call = (IInvocationOperation)context.Operation;
        if (call.TargetMethod is not { Name: "Follow", ContainingType.Name: "LifetimeEvents" })
            return;

        var handler = ArgumentsOf(TypeOf(Argument(call, "handler")));
        if (Argument(call, "eventName") is not INameOfOperation name || handler is null or { Length: 0 })
            return;

        var followed = context.Operation.SemanticModel!.GetSymbolInfo(name.Argument.Syntax, context.CancellationToken).Symbol;
        var given = ArgumentsOf((followed as IEventSymbol)?.Type ?? (followed as IPropertySymbol)?.Type);
        if (given is null || !Fits(given, handler, context.Compilation))
            context.ReportDiagnostic(
                Diagnostic.Create(Rule, call.Syntax.GetLocation(), name.ConstantValue.Value, Describe(given))
            );
    }

    private static IOperation Argument(IInvocationOperation call, string name) =>
        call.Arguments.First(argument => argument.Parameter!.Name == name).Value;

    /// <summary>The method's or lambda's own type. As an argument it has become a plain <c>Delegate</c>.</summary>
    private static ITypeSymbol? TypeOf(IOperation handler) =>
        handler is IConversionOperation conversion ? conversion.Operand.Type : handler.Type;

    /// <returns>Null for what isn't a delegate.</returns>
    private static ITypeSymbol[]? ArgumentsOf(ITypeSymbol? type) =>
        (type as INamedTypeSymbol)?.DelegateInvokeMethod?.Parameters.Select(parameter => parameter.Type).ToArray();

    private static bool Fits(ITypeSymbol[] given, ITypeSymbol[] taken, Compilation compilation) =>
        given.Length == taken.Length
        && given
            .Zip(taken, (from, to) => compilation.ClassifyConversion(from, to))
            .All(conversion => conversion.IsIdentity || conversion is { IsImplicit: true, IsReference: true });

    private static string Describe(ITypeSymbol[]? arguments) =>
        arguments is null ? "it is no event" : $"({string.Join(", ", arguments.Select(type => type.ToDisplayString()))})";
}
