namespace VornEngine;

public interface ISubject
{
    void Attach(IObserver observer);
    void Detach(IObserver observer);
    void RefreshAll();
}

public interface IObserver
{
    void Refresh();
}
