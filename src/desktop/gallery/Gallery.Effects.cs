/*
 * Lists effects that run without further input, so an exhibit mostly needs a template and the
 * frame at which to look at it. The drama effects and titles are found by path prefix in
 * Templates.Paths, and the others are named one by one. Effect covers the plain case by creating
 * the template on a panel of its own and fixing the drawing order; effects that need a text, clip
 * or number are made directly, usually on a panel from OnPanel.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

// What plays by itself once it is made.
static partial class Gallery
{
    /// <summary>
    /// These prefixes select the templates and are then cut from the exhibit name, so
    /// EventEffect/Rain would become drama-Rain. Effects with Loop in their path are looked at on
    /// frame 40, others on frame 6, and titles on frame 20.
    /// </summary>
    const string DramaEffects = "EventEffect/", DramaTitles = "EventTitle/";

    /// <summary>A script may name any effect and any title, so all are shown, whether the sample stories use them or not.</summary>
    static IEnumerable<Exhibit> Effects =>
    [
        .. Templates.Paths.Where(path => path.StartsWith(DramaEffects, StringComparison.Ordinal))
            .Select(path => Effect("drama-" + path[DramaEffects.Length..], path, path.Contains("Loop") ? 40 : 6)),
        .. Templates.Paths.Where(path => path.StartsWith(DramaTitles, StringComparison.Ordinal)).Select(path => Effect("drama-" + path[DramaTitles.Length..], path, 20)),
        Effect("effect-hearts", "Effect/Prefab/UE_Heart_Get_c", 12),
        Effect("effect-few-hearts", "Effect/Prefab/Headquarters_Eff_01S", 15, scale: 150),
        .. new[] { "Snow", "Embers", "Fireflies" }.Select(weather => Effect("effect-field-" + weather, "Effect/Prefab/BG_" + weather, 60, scale: 40)),
        Effect("effect-race-won", "CasinoRace/GUI_Effect_02_Race", 30),
        Effect("effect-mop-up-enemy", "Battle/GUI_Effect_MopUpEnemy_01", 8),
        Effect("effect-defeat-bonus", "Battle/Panel_DefeatBonus", 5),
        Effect("effect-rush", "NetEvent/MopUp/Panel_MopUpCutInStay", 5),
        Effect("effect-crossing", "StoryChart/Panel_ClossDestinyClear", 30),
        new("effect-crossing-arrival", root => Make<PanelClossDestinyArrive>("StoryChart/Panel_ClossDestinyArrive", OnPanel(root)).Initialize(1)) { Moments = [30] },
        Effect("effect-logo", "Splash/Panel_OrvoLogo", 50),
        Effect("effect-logos", "Splash/Panel_OrvoLogoVer2", 30),
        new("effect-complete", root => Make<ClipPlayer>("Scenario/Scenario_Comp", OnPanel(root)).Play("Complete")) { Moments = [30] },
        new("effect-chapter-opens", root => Make<ClipPlayer>("Option/Ver3/BoxEffect_03", OnPanel(root)).Play()) { Moments = [8] },
        new("effect-world-clear", root => Make<PanelStoryClear>("V4MainStorySelect/Panel_V4StoryClear", root).InitializeV4("倒映之國")) { Moments = [40] },
        new("effect-boss-name", root => Make<PanelBossName>("Battle/Panel_BossName", OnPanel(root))._labelName.Text = "吞名之霧"),
        new("effect-sortie-number", root =>
        {
            var number = Make<SortieTxtDamage>("Sortie/SortieBattleTxtDamage", OnPanel(root));
            number.SetDamageTxt("12345", Color.White, 1, eMoveType.Jump, eIconType.Fire, "斬", eTextAnim.Strong0);
            // Switched on only after the text is set, so the number does not appear before it has
            // its content.
            number.Object.Active = true;
        }) { Moments = [6] },
        new("effect-chain", root => Make<ChainInfo>("Battle/ChainInfo", OnPanel(root)).SetInfo(default, 5)) { Moments = [4] },
    ];

    /// <param name="scale">For those that are measured in metres.</param>
    static Exhibit Effect(string name, string template, int moment, float scale = 1) => new(name, root =>
    {
        var panel = OnPanel(root);
        // The scale goes on the surrounding panel, which leaves the template's own scale alone. At
        // 150, something one metre wide covers 150 panel units.
        panel.LocalScale = new(scale);
        // Renderers are not ordered by the panel on their own, so each one is told to draw after
        // it.
        foreach (var sparks in Templates.Create(template, panel)!.GetAllBelow<Renderer>())
            sparks.After = panel.Get<Panel>();
    }) { Moments = [moment] };

    /// <summary>
    /// Makes a new child for every call and returns its object rather than the Panel, so a caller
    /// can scale or fill it without affecting root.
    /// </summary>
    static SceneObject OnPanel(SceneObject root) => new SceneObject("Pieces", root).Add<Panel>().Object;
}
