using System.Globalization;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>All buffs of a fighter: who can give it one, how they get along with each other, and when they act.</summary>
public sealed class CBuffController
{
    /// <summary>The list has changed.</summary>
    public readonly CEvent OnBuffUpdate = new(true, 0);

    /// <summary>A buff is on its way to the fighter. It can still be turned away or turned back.</summary>
    public readonly CEvent<CBuffInfo> OnApplyBuff = new(true, 0);

    /// <summary>A buff has arrived. It can still be turned away or back, or be destroyed at once.</summary>
    public readonly CEvent<CBuffInfo> OnBuffReceive = new(true, 0);

    public readonly CEvent<CBuffInfo> OnBuffDestroy = new(true, 0);

    private readonly List<CBuff> buffs = [];

    private CGameAgent owner = null!;
    private CAgentFloatingTextController floatingTextController = null!;
    private CFightProvider fightProvider = null!;
    private float accuracy;
    private float accuracyCoef;
    private float resistance;
    private float resistanceCoef;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<CBuff> Buffs => buffs;

    public float Accuracy => accuracy * CAttributeController.Limit(accuracyCoef);
    public float Resistance => resistance * CAttributeController.Limit(resistanceCoef);

    private void Ctor(CGameAgent owner, CAgentFloatingTextController floatingTextController)
    {
        this.owner = owner;
        this.floatingTextController = floatingTextController;
    }

    public void Setup(CHero hero, CFightProvider fightProvider)
    {
        this.fightProvider = fightProvider;
        accuracy = hero.Accuracy;
        resistance = hero.Resistance;
        (accuracyCoef, resistanceCoef) = (1, 1);
    }

    public void Reset()
    {
        RemoveAll();
        fightProvider = null!;
    }

    /// <summary>Sends a buff to whomever it is meant for.</summary>
    public void ApplyBuffTo(CBuffInfo buffInfo) => buffInfo.Target.BuffController.TryAddBuff(buffInfo);

    public void TryAddBuff(CBuffInfo buffInfo)
    {
        if (owner.HpController.IsDead || IsResisted(buffInfo))
            return;

        OnApplyBuff.Invoke(buffInfo);
        if (buffInfo.Ignored)
        {
            ShowEffect(ECommonVisualEffect.IgnoreBuff);
            return;
        }

        buffInfo.Target.BuffController.AddBuff(buffInfo);
        if (buffInfo.Reflected)
            ShowEffect(ECommonVisualEffect.ReflectBuff);
    }

    public void AddBuff(CBuffInfo buffInfo)
    {
        var buff = buffInfo.Buff;
        if (!TryReplaceWeaker(buff))
            return;

        OnBuffReceive.Invoke(buffInfo);
        if (buffInfo.Ignored)
            return;

        if (buffInfo.Target != owner)
        {
            buffInfo.Target.BuffController.AddBuff(buffInfo);
            return;
        }

        // What the listeners did may have killed the fighter, or have given it another buff of this kind.
        if (!owner.HpController.IsDead && TryReplaceWeaker(buff))
            Keep(buffInfo);
    }

    /// <param name="destroy">Taken away by somebody, not ended.</param>
    /// <returns>False when it had gone already.</returns>
    public bool RemoveBuff(CBuff buff, bool destroy)
    {
        if (!buffs.Remove(buff))
            return false;

        if (destroy)
            buff.Destroy();
        else
            buff.End();
        OnBuffUpdate.Invoke();
        return true;
    }

    public void RemoveAll()
    {
        while (buffs.Count > 0)
            RemoveBuff(buffs[0], destroy: false);
    }

    public void StartTurn() => TickBuffs(onStart: true);

    public void EndTurn() => TickBuffs(onStart: false);

    /// <summary>The newest one with this id.</summary>
    public CBuff? GetBuff(EBuffId id) => buffs.FindLast(buff => buff.Id == id);

    public bool HasBuff(EBuffId id) => GetBuff(id) != null;

    public bool HasBuff(bool negative) => buffs.Exists(buff => buff.BaseConfig.ServerConfig.IsNegative == negative);

    public void DestroyBuff(EBuffId id, CGameAgent? source)
    {
        if (GetBuff(id) is { } buff)
            DestroyBuff(buff, source);
    }

    public void DestroyBuff(CBuff buff, CGameAgent? source)
    {
        if (RemoveBuff(buff, destroy: true))
            OnBuffDestroy.Invoke(new CBuffInfo(source, owner, buff));
    }

    /// <summary>Cleanses the fighter of good or of bad buffs.</summary>
    /// <param name="count">Below 0 all of them go, else as many, drawn by lot.</param>
    public void DestroyBuffs(bool negative, CGameAgent? source, int count)
    {
        var candidates = buffs.FindAll(buff => buff.BaseConfig.ServerConfig.IsNegative == negative);
        if (candidates.Count == 0 || count == 0)
            return;

        candidates.Reverse();
        for (var left = count < 0 ? candidates.Count : Math.Min(count, candidates.Count); left > 0; left--)
        {
            var next = count < 0 ? 0 : SharedRandom.Range(0, candidates.Count);
            DestroyBuff(candidates[next], source);
            candidates.RemoveAt(next);
        }
        ShowEffect(negative ? ECommonVisualEffect.RemoveDebuff : ECommonVisualEffect.RemoveBuff);
    }

    public void AddAttribute(CAttribute attribute) => Change(attribute.Id, attribute.Value);

    public void RemoveAttribute(CAttribute attribute) => Change(attribute.Id, -attribute.Value);

    /// <summary>Most buffs can be had only once. False when the one that is there is stronger.</summary>
    private bool TryReplaceWeaker(CBuff buff)
    {
        // Shields add up.
        if (buff.BaseConfig.ServerConfig.Stackable || buff.Id == EBuffId.Shield || buffs.Find(other => other.Id == buff.Id) is not { } older)
            return true;

        return buff.IsStrongerThan(older) && RemoveBuff(older, destroy: false);
    }

    private void Keep(CBuffInfo buffInfo)
    {
        var buff = buffInfo.Buff;
        if (buff is CShieldBuff shield && GetBuff(EBuffId.Shield) is { } raised)
        {
            owner.HpController.AddShield(shield.Shield);
            buffInfo.Buff = raised;
        }
        else
        {
            buff.Add(owner);
            buffs.Add(buff);
        }

        OnBuffUpdate.Invoke();
        ShowEffect(buff.BaseConfig.ServerConfig.IsNegative ? ECommonVisualEffect.ApplyDebuff : ECommonVisualEffect.ApplyBuff);
        if (buffInfo.DestroyedBy != null)
            DestroyBuff(buffInfo.Buff, buffInfo.DestroyedBy);
    }

    /// <summary>Only bad buffs can be resisted.</summary>
    private bool IsResisted(CBuffInfo buffInfo)
    {
        if (!buffInfo.Buff.BaseConfig.ServerConfig.IsNegative || buffInfo.Source is not { } source)
            return false;

        var caster = source.DataController.Hero;
        var chance = Resistance / (Resistance + source.BuffController.Accuracy)
            * owner.DataController.Hero.Affinity.GetAffinityCoef(caster.Affinity.Id, caster.RespectLevels);
        if (chance <= SharedRandom.Value)
            return false;

        floatingTextController.AddLocalizedText(EFloatingText.Passives, "Gameplay.Resisted", null);
        CDebug.Log(string.Create(
            CultureInfo.InvariantCulture,
            $"{owner.Name} resisted debuff {buffInfo.Buff.BaseConfig.Name} (Acc: {source.BuffController.Accuracy}, Resist: {Resistance}, Chance: {chance:P})"));
        return true;
    }

    /// <summary>From the newest to the oldest. What a buff does can end others: a wound that kills ends all of them.</summary>
    private void TickBuffs(bool onStart)
    {
        var place = buffs.Count;
        while (--place >= 0)
        {
            var buff = buffs[place];
            if (buff.BaseConfig.ServerConfig.TickOnStart != onStart)
                continue;

            var isOver = buff.Tick();
            var placeNow = buffs.IndexOf(buff);
            place = placeNow >= 0 ? placeNow : Math.Min(place, buffs.Count);
            if (isOver)
                RemoveBuff(buff, destroy: false);
        }
        OnBuffUpdate.Invoke();
    }

    private void ShowEffect(ECommonVisualEffect effect) => fightProvider.VisualEffectProvider.SpawnCommonVisualEffect(effect, owner.Transform);

    private void Change(EAttributeId id, float value)
    {
        switch (id)
        {
            case EAttributeId.Resistance:
                resistance += value;
                break;
            case EAttributeId.ResistancePercent:
                resistanceCoef += value;
                break;
            case EAttributeId.Accuracy:
                accuracy += value;
                break;
            case EAttributeId.AccuracyPercent:
                accuracyCoef += value;
                break;
        }
    }
}
