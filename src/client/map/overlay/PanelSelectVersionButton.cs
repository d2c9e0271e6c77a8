/*
 * Shows the button that switches between the maps' generations and carries out the switch. The
 * stored sequence map is the current generation; GetChangingVersion derives the target from it and
 * from the last map, and ChangeVersion clears the journey's leftovers, stores the target and
 * changes the sequence.
 */
namespace Veylorn;

/// <summary>The button that leads from one story part's map to another's.</summary>
public sealed class PanelSelectVersionButton : Component
{
    const string EffectTemplate = "2D/Prefab/Map/Ver4/Home/ButtonSelectVersion_Eff";

    [Ui] Sprite _spriteText;
    [Ui] SceneObject _nullEffect;

    SceneObject? _owner;

    static int Generation => SequenceManager.GetPrefsSequenceMap(0);

    public void Initialize(SceneObject owner)
    {
        _owner = owner;
        _spriteText.SpriteName = Generation == 0 ? "Main_Icon12_Time12" : "Main_Icon12_Time02";
        if (Generation == 0 && !SequenceManager.IsTutorial() && MapCommonUtil.ShowJumpToV4ButtonEffect())
            SetJumpVersionEffect();
    }

    public void OnTouch() => _owner?.Send("OnTouchSelectVersion", required: true);

    /// <summary>Makes it glow.</summary>
    public void SetJumpVersionEffect()
    {
        if (_nullEffect.Children.Count == 0)
            Templates.Create(EffectTemplate, _nullEffect);
    }

    /// <summary>Where it leads: from any other map home, and from there to where the player came from, or to the newest map.</summary>
    public static int GetChangingVersion()
    {
        // From 1 or 2 it goes to 0, from a negative generation to the last map. From 0 it goes to
        // the last map only if that isn't 0 and the jump key is set, else to 2.
        if (Generation > 0)
            return 0;
        var last = SequenceManager.GetPrefsLastSequenceMap(0);
        return Generation < 0 || last != 0 && LocalSettings.GetInt(MapCommonUtil.JumpedV4HomeKey) != 0 ? last : 2;
    }

    public static void ChangeVersion()
    {
        var client = DataManager.clientData;
        client.BeginJourney();
        client.ClearLastEvents();
        SeqMap.ClearMapStaticValues();
        client.HomeInitOpenType = ClientData.HomeOpenType.None;

        // Both are read before the stored map is overwritten, since both depend on it.
        var (from, to) = (Generation, GetChangingVersion());
        SequenceManager.SetPrefsSequenceMap(to);
        SequenceManager.ChangeSequence("Map", to switch
        {
            1 => TransitionType.Clock_Forward,
            2 => TransitionType.Clock_Forward_V4,
            _ => TransitionType.Clock_Reverse,
        });
        // Stored only now, because the target was worked out from the previous value.
        SequenceManager.SetPrefsLastSequenceMap(from);
        LocalSettings.Save();
    }
}
