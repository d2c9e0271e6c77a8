/*
 * Shows the enemies, the battlefield picture and the pickup character of a quest. Initialize
 * supplies the resources that SetData reads, so it comes first. The clear mark is set directly by
 * SetData and SetPickupClear, or by the callback of the effect that PlayEffect starts.
 */
namespace Veylorn;

/// <summary>Who waits in a quest and on which field, and the guest whom its story is about.</summary>
public sealed class QuestDetailEnemy : Component
{
    [Ui] Label _labelType, _labelJob, _labelNote;
    [Ui] Picture _textureField;
    [Ui] CachedPicture _texturePickup;
    [Ui] SceneObject _nullLines, _nullPickup, _spritePickupClear, _nullTotalWarButton;

    SceneObject? _owner;
    CardResourceManager? _resourceManager;
    OneShotEffect? _effect;

    public void Initialize(SceneObject owner, CardResourceManager? resourceManager) => (_owner, _resourceManager) = (owner, resourceManager);
    public void SetPickupClear(bool clear) => _spritePickupClear.Active = clear;
    public bool IsPlayEffect() => _effect;

    public void SetData(QuestDigest quest, int diffClass, bool isResult)
    {
        // A V3 main quest looks up its enemies by difficulty, another quest by the step to play.
        // Null hides the text lines and widens the field picture instead.
        var enemies = quest.IsV3MainQuest() ? quest.GetEnemyInfoData(diffClass) : quest.GetEnemyInfoDataWithIndex(quest.stepToPlay);
        _nullLines.Active = enemies is not null;
        if (enemies is not null)
            (_labelType.Text, _labelJob.Text, _labelNote.Text) = (enemies.GetTypeText(), enemies.GetJobText(), enemies.GetNoteText());
        else
            ShowFieldAlone();
        // The id is raised to at least 0 and padded to four digits: 7 loads Town_BattleMap0007, -1
        // loads Town_BattleMap0000.
        _textureField.LoadTextureFromBundle("Town", $"Town_BattleMap{Math.Max(quest.GetFieldID(), 0):D4}", Object);
        _nullTotalWarButton.Active = !isResult && daQuest.IsBigFieldBattle(quest, diffClass);
        _nullPickup.Active = quest.pickup_character >= 1;
        if (_nullPickup.Active && _resourceManager)
            _texturePickup.ShowIcon(_resourceManager, quest.pickup_character);
        SetPickupClear(quest.IsPickupReward());
    }

    /// <summary>With nothing to say about enemies the field takes the whole row, as a strip from its middle.</summary>
    void ShowFieldAlone()
    {
        const int Width = 724, Height = 124;
        _textureField.Object.LocalX = 0;
        _textureField.SetSize(Width, Height);
        // Keeps a 16:9 picture undistorted: drawn 724 wide it would be about 407 high, so a strip
        // of 124 is 0.304 of it and starts at (1 - 0.304) / 2 = 0.348.
        var share = Height * 16f / 9 / Width;
        _textureField.Uv = new(0, (1 - share) / 2, 1, share);
    }

    public void PlayEffect()
    {
        if (_effect)
            return;
        Sfx.Play("SE_NEW_RECORD");
        _effect = OneShotEffect.Play("Map/Ver3/Town/QuestIconGet01", _texturePickup.Object, () => SetPickupClear(true));
    }

    void OnTapAboutTotalWar()
    {
        Sfx.Play("SE_TOUCH");
        _owner?.Send("CallAboutTotalWar");
    }
}
