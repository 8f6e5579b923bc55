namespace Vantor;

/// <summary>Tells which records arrived, and under which types they can now be found.</summary>
public delegate void OnDataAdded(IDataManager dataManager, Type[] dataTypes, string[] ids);
