/*
 * Plays the end of a character's quest as one routine. SetClearEffect writes the texts, creates
 * the gems and starts Play, which loads the figure, fills the target gem, shows the logo and, if
 * an ability was learnt, goes on through SpSkill and SpSkillOut. The owner polls IsEffectDone and
 * can then ask IsAppendSkillOpen. Taps reach the routine through the flag _tapped.
 */
using static Veylorn.CharacterFactory;
using static Veylorn.ClearJemIcon;

namespace Veylorn;

/// <summary>A character's quest is over: its gem fills, and the ability that it awakens is named.</summary>
public sealed class PanelCharaQuestClear : Component
{
    const string Opening = "Clear_Chr01", Awakening = "Clear_Chr_Skill";

    /// <summary>Seconds into the awakening: where it waits for a tap, and from when a tap leads there.</summary>
    const float PoseTime = 3.5f, SkipTime = 0.5f;

    [Ui] ClipPlayer _effectAnim;
    [Ui] Picture _charaTex;
    [Ui] SceneObject[] _nullClearIcon2, _nullClearIcon3;
    [Ui] SceneObject _nullLogo;
    [Ui] Label _questTitle, _abilityInfo;

    readonly List<ClearJemIcon> _jemIcons = [];
    Routine? _effect;
    bool _appendSkill, _tapped;

    public static PanelCharaQuestClear Create(SceneObject parent) => Resources.Instantiate<PanelCharaQuestClear>("2D/Prefab/Event/Panel_CharaClearEffect", parent)!;

    public bool IsEffectDone() => _effect is { IsDone: true };
    public bool IsAppendSkillOpen() => _appendSkill;

    /// <summary>Lifts the waiting cover when the picture is there.</summary>
    public void SetClearEffect(int charaID, QuestDigest digest)
    {
        var episodes = DataManager.episode.getCharaEpisode(charaID) ?? [];
        _questTitle.Text = episodes.FirstOrDefault(episode => episode.quest?.Contains(digest.quest_id) == true)?.name ?? "";
        // The gems stand for the first three quests of the character's episodes, in episode order.
        CreateJems([.. episodes.SelectMany(episode => episode.quest ?? []).Take(3)], digest.quest_id);
        if (digest.append_skill is { } taught && taught.cid == charaID)
        {
            // An unknown character or an index outside its skills gives 0, and the text then names
            // no skill.
            var id = DataManager.chara.get(charaID)?.skillid.ElementAtOrDefault(taught.idx) ?? 0;
            var name = id < 1 ? null : DataManager.skill.get(id)?.name.Replace("\\n", "");
            _abilityInfo.Text = name is null ? "和夥伴培養感情使新力量覺醒！" : $"和夥伴培養感情「{name}」覺醒了！";
            // Set before the routine starts, because Play reads it after the logo to decide
            // whether the awakening follows.
            _appendSkill = true;
        }
        _effect = StartRoutine(Play(charaID));
    }

    void CreateJems(int[] quests, int cleared)
    {
        JemPosType[] places = quests.Length switch
        {
            1 => [JemPosType.Center],
            2 => [JemPosType.Left, JemPosType.Right],
            _ => [JemPosType.Left, JemPosType.Center, JemPosType.Right],
        };
        // A quest that is not among the gems gives -1, which becomes 0, so the first gem is filled
        // instead.
        var target = Math.Max(0, Array.IndexOf(quests, cleared));
        foreach (var (index, quest) in quests.Index())
        {
            // Two gems have anchors of their own; one or three use the other set, where a lone gem
            // takes Center, index 1.
            var jem = Resources.Instantiate<ClearJemIcon>("2D/Prefab/Event/ClearJem", quests.Length == 2 ? _nullClearIcon2[index] : _nullClearIcon3[(int)places[index]])!;
            // The target is tested first, so its gem starts unfilled even when the quest already
            // counts as cleared.
            jem.Initialize(index == target ? IconState.Target : DataManager.quest.isCleared(quest) ? IconState.Filled : IconState.Empty, places[index]);
            _jemIcons.Add(jem);
        }
    }

    IEnumerator Play(int charaID)
    {
        var assets = new DramaAssets();
        assets.RequestFigure(charaID);
        yield return Wait.For(() => assets.IsReady);
        _charaTex.Texture = assets.Find<Texture>(GetCharaTextureNameWhole(charaID));
        _effectAnim.Object.Active = true;
        _effectAnim.Play(Opening);
        _jemIcons.ForEach(jem => jem.SetFillEffect());
        SequenceManager.FinishTransition();
        yield return Wait.For(() => !_effectAnim.IsPlaying() && _jemIcons.TrueForAll(jem => jem.isEffectDone()));
        yield return Wait.Seconds(0.8f);

        var logo = Resources.Instantiate<ClipPlayer>("2D/Prefab/Common/Clear_Logo", _nullLogo)!;
        yield return Wait.For(() => !logo.IsPlaying());
        _nullLogo.Active = false;
        if (!_appendSkill)
            yield break;
        yield return SpSkill();
        yield return SpSkillOut();
    }

    /// <summary>The awakening, up to the pose in which it waits for a tap.</summary>
    IEnumerator SpSkill()
    {
        var clip = _effectAnim[Awakening]!;
        _effectAnim.Play(Awakening);
        Sfx.Play("JINGLE_LEVEL_UP");
        // A tap in the first half second is dropped by the reset below; from then to 3.5 seconds
        // it jumps to the pose. There the clip stands still at speed 0, and as the flag is cleared
        // again, another tap is needed to go on.
        yield return Wait.For(() => clip.Time > SkipTime);
        _tapped = false;
        yield return Wait.For(() => _tapped || clip.Time >= PoseTime);
        (clip.Time, clip.Speed, _tapped) = (PoseTime, 0, false);
        SequenceManager.ShowTouchPlease(true);
        yield return Wait.For(() => _tapped);
        SequenceManager.ShowTouchPlease(false);
    }

    IEnumerator SpSkillOut()
    {
        // SpSkill left the clip at speed 0; unless it runs again, the wait below has no end to
        // reach.
        _effectAnim[Awakening]!.Speed = 1;
        yield return Wait.For(() => !_effectAnim.IsPlaying());
    }

    void SkipEffect() => _tapped = true;
}
