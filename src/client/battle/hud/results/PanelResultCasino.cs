/*
 * Shows the time of a casino battle and the roulette it earns, then waits for the player's tap.
 * SetResult picks the rank and starts its animation and sound; OnFrame counts the time to the
 * touch prompt, and OnFingerTap cuts the animations short or marks the screen as done.
 */
namespace Veylorn;

/// <summary>Ranks a time attack: the faster, the finer the roulette that the player may spin.</summary>
public sealed class PanelResultCasino : TappedResult
{
    /// <summary>
    /// The values index Ranks, and one more than the value numbers the roulette's icon.
    /// </summary>
    public enum RouletteType { kGold, kSilver, kBronze }

    const float PromptSeconds = 2;

    /// <summary>By <see cref="RouletteType"/>.</summary>
    static readonly (string Words, string Name, string Sound)[] Ranks =
    [
        ("挑戰「金的輪盤」！", "Gold", "SE_csn_time_gold"),
        ("挑戰「銀的輪盤」！", "Silver", "SE_csn_time_silver"),
        ("挑戰「銅的輪盤」！", "Bronze", "SE_csn_time_copper"),
    ];

    [Ui] Label _timeLabel, _rankLabel;
    [Ui] Sprite _rankSprite, _rouletteSprite;
    [Ui] SceneObject _goldEffect, _silverEffect, _newRecord;
    [Ui] ClipPlayer _rankAnim, _logoAnim;

    /// <param name="playTime">In hundredths of a second, as the best time; that is 0 when there is none.</param>
    public void SetResult(CasinoRewardData? reward, int playTime, int bestTime)
    {
        // A time equal to a limit still earns it: with limits of 3000 and 4500, 3000 is gold and
        // 3001 silver. Without reward data both comparisons are false, which leaves bronze.
        var type = playTime <= reward?.gold_time ? RouletteType.kGold : playTime <= reward?.silver_time ? RouletteType.kSilver : RouletteType.kBronze;
        var (rank, time) = (Ranks[(int)type], Math.Clamp(playTime, 0, LongestTime));
        (_timeLabel.Text, _rankLabel.Text) = ($"過關時間：{Hud.Seconds(time)}", rank.Words);
        (_rankSprite.SpriteName, _rouletteSprite.SpriteName) = ("Txt" + rank.Name, $"ResultIcon{(int)type + 1}");
        (_goldEffect.Active, _silverEffect.Active, _newRecord.Active) = (type == RouletteType.kGold, type == RouletteType.kSilver, time < bestTime);
        _rankAnim.Play("CasinoResult" + rank.Name);
        Sfx.Play(rank.Sound);
    }

    protected override void OnFrame()
    {
        _sceneTimer += Time.Delta;
        if (_sceneTimer > PromptSeconds)
            SequenceManager.ShowTouchPlease(!_bDone);
    }

    protected override void OnFingerTap()
    {
        _logoAnim.SkipToEnd();
        // The skip stands first, so even an early tap ends the rank animation; done also needs the
        // two seconds to be over.
        _bDone = !_rankAnim.SkipToEnd() && _sceneTimer > PromptSeconds;
    }
}
