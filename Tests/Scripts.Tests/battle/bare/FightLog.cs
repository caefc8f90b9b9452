/*
 * Builds a readable report of a fight from the events that the fighters raise. Follow puts one
 * Witness on each fighter; the witness subscribes to turn, health, buff and skill events and
 * writes a line to the shared text whenever one is raised. Leave takes the listeners off again but
 * keeps the text, so one log can span several rounds, with Head between them. ToString gives all
 * that has been written so far.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>Tells a fight blow by blow, for people to read.</summary>
internal sealed partial class FightLog
{
    private readonly StringBuilder text = new();
    private readonly List<Witness> witnesses = [];

    /// <summary>Starts a chapter, such as a round.</summary>
    public void Head(string heading) => text.Append('\n').Append(heading).Append('\n');

    /// <summary>Writes down all that they do and suffer from now on, and no longer what others did before.</summary>
    public void Follow(IEnumerable<CGameAgent?> fighters)
    {
        // Drops the former witnesses first, so a fighter who is followed again is not told of
        // twice.
        Leave();
        foreach (var fighter in fighters.OfType<CGameAgent>())
            witnesses.Add(new Witness(this, fighter));
    }

    public void Leave()
    {
        foreach (var witness in witnesses)
            witness.Leave();
        witnesses.Clear();
    }

    public override string ToString() => text.ToString();

    private void Write(string line) => text.Append(line).Append('\n');

    /// <summary>Heroes by their names, enemies by their places too: there can be several of a kind.</summary>
    private static string Who(CGameAgent fighter) => PlaceAndHero().Replace(fighter.Name, "$2$1");

    /// <summary>
    /// Turns "Enemy (2) - Wolf" into "Wolf (2)" and "Player (1) - Anna" into "Anna", as the number
    /// is captured for enemies only and an unmatched group is replaced by nothing. A name of
    /// another form stays as it is.
    /// </summary>
    [GeneratedRegex(@"^(?:Player \(\d\)|Enemy( \(\d\))) - (\w+)$")]
    private static partial Regex PlaceAndHero();

    private sealed class Witness
    {
        private readonly FightLog log;
        private readonly CGameAgent fighter;
        private readonly string name;

        public Witness(FightLog log, CGameAgent fighter)
        {
            (this.log, this.fighter, name) = (log, fighter, Who(fighter));
            fighter.TurnController.OnTurnStart.AddListener(TellTurn);
            fighter.HpController.OnReceivedDamage.AddListener(TellDamage);
            fighter.HpController.OnDeath.AddListener(TellDeath);
            fighter.HpController.OnHeal.AddListener(TellHeal);
            fighter.HpController.OnRevive.AddListener(TellRevival);
            fighter.BuffController.OnBuffReceive.AddListener(TellBuff);
            foreach (var skill in fighter.SkillController.UsableSkills)
                skill.OnUseSkill.AddListener(TellSkill);
        }

        /// <summary>
        /// Mirrors the constructor: a listener added there has to be removed here, or the fighter
        /// would go on writing to the log.
        /// </summary>
        public void Leave()
        {
            fighter.TurnController.OnTurnStart.RemoveListener(TellTurn);
            fighter.HpController.OnReceivedDamage.RemoveListener(TellDamage);
            fighter.HpController.OnDeath.RemoveListener(TellDeath);
            fighter.HpController.OnHeal.RemoveListener(TellHeal);
            fighter.HpController.OnRevive.RemoveListener(TellRevival);
            fighter.BuffController.OnBuffReceive.RemoveListener(TellBuff);
            foreach (var skill in fighter.SkillController.UsableSkills)
                skill.OnUseSkill.RemoveListener(TellSkill);
        }

        /// <summary>
        /// Whole numbers with grouped digits whatever the machine's culture: 12345 becomes
        /// "12,345".
        /// </summary>
        private static string Number(float value) => value.ToString("N0", CultureInfo.InvariantCulture);

        private void TellTurn(CGameAgent agent) => log.Write($"{name}, {Number(fighter.HpController.Hp)} of {Number(fighter.HpController.MaxHp)}");

        private void TellSkill(CSkill skill)
        {
            var target = ((CUsableSkill)skill).Target;
            // Names the target only if it is another fighter, so a skill used on oneself ends
            // after its id.
            log.Write($"  {name} {(skill.BaseSkillConfig.Id == ESkillId.Move ? "moves" : $"uses {skill.BaseSkillConfig.Id}")}{(target is CGameAgent aim && aim != fighter ? $" on {Who(aim)}" : "")}");
        }

        /// <summary>
        /// Health below zero is shown as 0. Damage that does not come from an action is told as a
        /// wound.
        /// </summary>
        private void TellDamage(CDamageInfo info) => log.Write(
            $"    {name} loses {Number(info.DamageDealt)}{(info.IsCrit ? ", a critical hit" : "")}{(info.FromAction ? "" : " to a wound")}, {Number(Math.Max(0, fighter.HpController.Hp))} left");

        private void TellDeath(CDamageInfo info) => log.Write($"    {name} falls");

        private void TellHeal(CHealInfo info)
        {
            // A heal that restores nothing leaves no line.
            if (info.Healed > 0)
                log.Write($"    {name} gets back {Number(info.Healed)}");
        }

        private void TellRevival(CReviveInfo info) => log.Write($"    {name} stands up again");

        /// <summary>
        /// Power and duration appear only above zero: power 0.25 with duration 2 ends in " 0.25 for
        /// 2", and zero for both leaves just the buff's id.
        /// </summary>
        private void TellBuff(CBuffInfo info) => log.Write(
            $"    {name} gets {info.Buff.Id}{(info.Buff.Power > 0 ? string.Create(CultureInfo.InvariantCulture, $" {info.Buff.Power:0.###}") : "")}{(info.Buff.Duration > 0 ? $" for {info.Buff.Duration}" : "")}");
    }
}
