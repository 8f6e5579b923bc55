using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class ViewManagerTests : IDisposable
{
    private readonly TestUi ui = new();

    private ViewManager Views => ui.Views;

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Views_stand_when_the_call_returns_and_are_counted()
    {
        var data = ui.Get<TestDialogData>("""<TestDialog><Label plain="Hello"/></TestDialog>""");
        var made = new List<IDialog>();
        Views.Add<IDialog>(data, made.Add);
        Views.Add<IDialog>(data, made.Add);
        Assert.Equal(new ViewManagerInfo(2, 1, 2), Views.GetStateInfo());
        Assert.Equal(made, Views.TryGetAll<IDialog, TestDialogData>());
        Assert.Empty(Views.TryGetAll<IDialog, InputBlockerViewData>());

        Views.Cleanup();
        Assert.StartsWith(
            "ViewManager.Cleanup() was called when there are still active references.",
            ui.Log.Single(),
            StringComparison.Ordinal
        );

        foreach (var view in Views.TryGetAll<IDialog, TestDialogData>())
            Views.Remove(view);
        Assert.Equal(new ViewManagerInfo(0, 1, 0), Views.GetStateInfo());
        Assert.All(made, view => Assert.Equal((true, false), (((TestDialog)view).IsCleanedUp, view.gameObject.IsAlive)));

        Views.UnloadUnusedAssets();
        Assert.Equal((0, false), (Views.GetStateInfo().totalViewDatas, data.GetAssetReference().IsAssetLoaded));
    }

    [Fact]
    public void What_cannot_be_made_is_told_and_leaves_nothing()
    {
        var before = ui.Stage.Get<Screen>().Canvas.Children.Count;
        Views.Add<IDialog>(null!, _ => Assert.Fail("There is no view."));
        Views.Add<IDialog>(new DynamicData(""), _ => Assert.Fail("There is no view."));
        Views.Add<IDialog>(new DynamicData("Assets/AssetBundles/_Global/Gone.prefab"), _ => Assert.Fail("There is no view."));
        Views.Add<IDialog>(ui.Blocker, _ => Assert.Fail("That is no dialog."));

        Assert.Equal(
            [
                "ViewManager was given a null IViewData when trying to create IView of type IDialog",
                "ViewManager could not instantiate IViewData of Type DynamicData as its AssetReferencePrefab is not assigned.",
                "ViewManager makes no IDialog: Assets/AssetBundles/_Global/Gone.prefab is in no loaded bundle, or it is damaged.",
                "ViewManager tried to instantiate InputBlockerView but could not find an IView Component on it.",
            ],
            ui.Log
        );
        Assert.Equal((before, 0), (ui.Stage.Get<Screen>().Canvas.Children.Count, Views.GetStateInfo().totalViewDatas));
    }

    private sealed class DynamicData(string path) : IViewData
    {
        public AssetReferencePrefab GetAssetReference() => new(path);
    }
}
