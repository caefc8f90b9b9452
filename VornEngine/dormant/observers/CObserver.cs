using Engine;

namespace VornEngine;

/// <summary>Attaches itself to its subject when it is created. If it goes before its subject, it has to detach itself.</summary>
public abstract class CObserver : Component, IObserver
{
    protected ISubject? subject;

    public abstract void Refresh();

    /// <summary>Sets <see cref="subject"/>.</summary>
    protected abstract void InitSubject();

    protected override void OnCreate()
    {
        InitSubject();
        AttachMe();
    }

    protected void AttachMe()
    {
        if (subject == null)
            CEngineDebug.LogError("Subject neni definovany.", this);
        else
            subject.Attach(this);
    }

    /// <summary>Takes the subject from the object with this tag.</summary>
    protected bool LoadSubjectByTag(string pTagName) => LoadSubjectByTag<ISubject>(pTagName);

    /// <inheritdoc cref="LoadSubjectByTag(string)"/>
    protected bool LoadSubjectByTag<T>(string pTagName) where T : class
    {
        if (Objects.FindWithTag(pTagName) is not { } tagged)
        {
            CEngineDebug.LogError($"Zadany nazev stitku({pTagName}) nenalezen", this);
            return false;
        }

        subject = tagged.Get<T>() as ISubject;
        if (subject == null)
            CEngineDebug.LogError("Nebyl nalezen subject na zadanem objektu.", this);
        return subject != null;
    }
}
