namespace Vantor;

public sealed class SparklesTwoSidesEffectViewData : ViewDataTemplate;
