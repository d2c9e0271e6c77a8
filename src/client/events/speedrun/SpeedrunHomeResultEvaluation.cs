/*
 * Loads the picture of a grade and reveals it with a clip and a sound, then, after a pause, the
 * percentage. Initialize must come first: it starts the load and picks the names that the routine
 * behind PlayStart reads. PlayStop halts the clip and puts out the particles.
 */
namespace Veylorn;

/// <summary>A week's grade, which lands the more grandly the higher it is, and the share of the runners that it belongs to.</summary>
public sealed class SpeedrunHomeResultEvaluation : Component
{
    const float PercentageDelay = 0.8f;

    [Ui] Picture[] _animRanks;
    [Ui] SceneObject _nullPercentage;
    [Ui] Label _percentageLabel;
    [Ui] ClipPlayer _rankAnimation;
    [Ui] SceneObject[] _particleObjects;

    AssetWait<Texture> _rankTexture = null!;
    string _animationName = "", _animationSeName = "";

    public void Initialize(SpeedrunEvaluation evaluation, int percent)
    {
        (_percentageLabel.Text, _nullPercentage.Active) = ($"{percent}%", false);
        _rankTexture = new(UtilSortie.Folder, UtilSpeedrun.GetEvaluationTextureFileName(evaluation));
        SetAnimationNames(evaluation);
    }

    public void PlayStart() => StartRoutine(ShowRank());

    public void PlayStop()
    {
        _rankAnimation.Stop();
        Array.ForEach(_particleObjects, static sparks => sparks.Active = false);
    }

    /// <summary>
    /// The arms are tried from the top, so each upper bound starts where the last one ended: BBB
    /// gets S, AAA gets M. Outside E to SSS both names are empty, and ShowRank then plays nothing.
    /// </summary>
    void SetAnimationNames(SpeedrunEvaluation evaluation) => (_animationName, _animationSeName) = evaluation switch
    {
        < SpeedrunEvaluation.E or > SpeedrunEvaluation.SSS => ("", ""),
        <= SpeedrunEvaluation.BBB => ("Speedrun_RankPerformance_S", "SE_SUCCESS_01"),
        <= SpeedrunEvaluation.AAA => ("Speedrun_RankPerformance_M", "SE_SUCCESS_02"),
        _ => ("Speedrun_RankPerformance_L", "SE_SUCCESS_03"),
    };

    IEnumerator ShowRank()
    {
        // Asset is read on the next line, so the load has to be over by then.
        yield return _rankTexture;
        Array.ForEach(_animRanks, picture => picture.Texture = _rankTexture.Asset);
        if (_animationName != "")
        {
            _rankAnimation.Play(_animationName);
            Sfx.Play(_animationSeName);
        }
        yield return Wait.Seconds(PercentageDelay);
        _nullPercentage.Active = true;
    }
}
