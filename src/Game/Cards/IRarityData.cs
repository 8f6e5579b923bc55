namespace Vantor;

public interface IRarityData : IStaticData;
