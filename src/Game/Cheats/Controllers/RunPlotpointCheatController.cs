using Tessaro.Engine;

namespace Vantor;

/// <summary>Plays a sequence of the story. Only a season that is loaded has any to choose from.</summary>
public sealed class RunPlotpointCheatController : CheatController
{
    [Authored]
    private TzoButton loadEpisodesButton = null!;

    [Authored]
    private Dropdown episodeDropdown = null!;

    [Authored]
    private Dropdown sequenceDropdown = null!;

    public override void Initialize(CheatScreen cheatScreen, ScreenServices services)
    {
        base.Initialize(cheatScreen, services);
        episodeDropdown.Interactable = false;
        ShowSequences([]);
        episodeDropdown.Changed += _ => HandleEpisodeSelected();
        loadEpisodesButton.onClick += () =>
            RuntimeDataCacheUtility.GetDevIdsFromBackend(
                services.backendManager.serviceBaseUrl,
                services.backendManager.dataVersion,
                HandleIds,
                null
            );
    }

    public override void DoCheat()
    {
        if (sequenceDropdown.Options.ElementAtOrDefault(sequenceDropdown.Value) is not { } option)
            return;

        var id = option.Split(' ')[0];
        if (!services.dataManager.GetAllData<PlotpointSequenceControllerData>().Any(story => story.sequenceIds.Contains(id)))
        {
            HandleEpisodeSelected(); // the season has ended since, and its story has to be loaded again
            return;
        }

        services.screenController.Cheat_TriggerPlotpointId(id);
        cheatScreen.Close();
    }

    public void PreFill(string episodeId) => ShowEpisodes([episodeId]);

    private void HandleIds(DataIdsCollection ids)
    {
        loadEpisodesButton.Disable();
        ShowEpisodes(ids.plotpointIds);
    }

    private void ShowEpisodes(List<string> ids)
    {
        (episodeDropdown.Options, episodeDropdown.Interactable) = (ids, true);
        episodeDropdown.Value = ids.IndexOf(Content.currentEpisode?.seasonData.id ?? "");
        HandleEpisodeSelected();
    }

    private void HandleEpisodeSelected()
    {
        ShowSequences([]);
        var records = services.dataManager;
        if (episodeDropdown.Options.ElementAtOrDefault(episodeDropdown.Value) is not { } id || !records.HasData<EpisodeData>(id))
            return;

        var controllerId = records.GetData<EpisodeData>(id).plotpointSequenceControllerId;
        if (records.HasData<PlotpointSequenceControllerData>(controllerId))
            ListSequences(id);
        else
            ((FlatBufferContentManager)services.game.contentManager).LoadPlotpointData(
                ContentFileKind.StoryIdOf(controllerId),
                error => Log.Error(error),
                () => ListSequences(id)
            );
    }

    private void ListSequences(string episodeId) =>
        ShowSequences([
            .. from sequence in services.dataManager.GetAllData<IPlotpointSequenceData>().OfType<VantorPlotpointSequenceData>()
            where sequence.id.StartsWith(episodeId, StringComparison.Ordinal)
            select $"{sequence.id} ({(PlotpointSequenceFormat)sequence.plotpointFormat})[{sequence.frameDataIds.Length} frames]",
        ]);

    private void ShowSequences(string[] options)
    {
        (sequenceDropdown.Options, sequenceDropdown.Interactable) = (options, options.Length > 0);
        button.SetEnabled(options.Length > 0);
    }
}
