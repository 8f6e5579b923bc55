using System.Globalization;
using System.Text;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The title's loading bar.</summary>
public sealed partial class Loader
{
    public const float PROGRESS_EMBEDDED_ASSETS_LOADED = 0.01f;
    public const float PROGRESS_TIMER_SERVICE_LOADED = 0.02f;
    public const float PROGRESS_FIRSTPARTY_SERVICE_LOADED = 0.03f;
    public const float PROGRESS_FIRSTPARTY_SERVICE_SIGNIN = 0.05f;
    public const float PROGRESS_BACKEND_MANAGER_LOADED = 0.06f;
    public const float PROGRESS_GAME_SETTINGS_RETRIEVED = 0.12f;
    public const float PROGRESS_USER_DATA_RETRIEVED = 0.18f;
    public const float PROGRESS_GLOBAL_BUNDLES_DL_START = 0.2f;
    public const float PROGRESS_GLOBAL_BUNDLES_DL_END = 0.45f;
    public const float PROGRESS_GLOBAL_BUNDLES_LOAD_START = 0.46f;
    public const float PROGRESS_GLOBAL_BUNDLES_LOAD_END = 0.56f;
    public const float PROGRESS_DATA_MANAGER_LOADED = 0.57f;
    public const float PROGRESS_CONTENT_MANAGER_LOADED = 0.58f;
    public const float PROGRESS_VIEW_DATA_MANAGER_LOADED = 0.59f;
    public const float PROGRESS_ENTITIES_DATABASE_LOADED = 0.6f;
    public const float PROGRESS_CONTENT_MANAGER_INITIALIZED = 0.61f;
    public const float PROGRESS_CONTENT_LOADED = 0.62f;
    public const float PROGRESS_EVENTLOAD_BUNDLES_DL_START = 0.63f;
    public const float PROGRESS_EVENTLOAD_BUNDLES_DL_END = 0.73f;
    public const float PROGRESS_EVENTLOAD_BUNDLES_LOADED = 0.74f;
    public const float PROGRESS_EVENTLOAD_DATA_RETRIEVED = 0.79f;
    public const float PROGRESS_EVENTLOAD_PRESHOW_DL_START = 0.8f;
    public const float PROGRESS_EVENTLOAD_PRESHOW_DL_END = 0.9f;
    public const float PROGRESS_ENTERING_GAME = 0.91f;
    public const float PROGRESS_BEFORE_CONTENT_LOAD = 0.92f;
    public const float PROGRESS_FETCHING_CONTENT = 0.93f;
    public const float PROGRESS_FETCHED_CONTENT = 0.95f;
    public const float PROGRESS_FETCHING_EPISODE = 0.96f;
    public const float PROGRESS_FETCHED_EPISODE = 0.98f;
    public const float PROGRESS_SCREEN_CONTROLLER_CONTENT = 0.99f;
    public const float PROGRESS_ENTERED_GAME = 1.0f;

    /// <summary>A start that takes more seconds than this logs when it reached each value of the bar.</summary>
    private const float SlowStart = 30;

    private readonly StringBuilder loadingTimestamps = new();
    private double loadingBegan;

    /// <summary>The bar has moved, to a value from 0 to 1.</summary>
    public event Action<float>? onProgress;

    public void SetLoadingBar(float start, float end, float percent, string? label = null) =>
        SetLoadingBar(start + (end - start) * percent, label);

    /// <param name="progress">Null leaves the bar where it is.</param>
    /// <param name="label">Null keeps the label.</param>
    public void SetLoadingBar(float? progress, string? label = null)
    {
        if (IsInGame)
            return;

        ShowProgress(progress, label);
        if (progress is not { } value)
            return;

        NoteTime(value);
        onProgress?.Invoke(value);
    }

    private void NoteTime(float progress)
    {
        if (progress == PROGRESS_EMBEDDED_ASSETS_LOADED)
        {
            loadingBegan = Clock.UnscaledNow;
            loadingTimestamps.Clear();
        }

        var seconds = Clock.UnscaledNow - loadingBegan;
        loadingTimestamps.Append(CultureInfo.InvariantCulture, $"{progress}@{seconds}, ");
        if (progress == PROGRESS_ENTERED_GAME && seconds > SlowStart && HasScreens)
            Log.Error($"Update Progress Timestamps: {loadingTimestamps}");
    }
}
